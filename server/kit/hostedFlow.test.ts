import { hostedFlow } from './hostedFlow';
import type { Route } from './route';

function openFlow(appOrigin: string | null) {
  const finish = jest.fn(() => 'ok');
  const flow = hostedFlow<string>({
    name: 'teste',
    title: 'Pagar',
    finishLabel: 'Pagar',
    finish,
    abandon: () => 'cancel',
  });
  const url = flow.open({ origin: 'http://localhost:4000', appOrigin }, 'marcação', '<script>');

  async function request(suffix: string) {
    const route = flow.routes.find(({ path }) => path.endsWith(suffix));
    const context = { params: { token: url.split('/').at(-1) } } as unknown as Parameters<Route['handle']>[0];
    return (await route?.handle(context)) as Response;
  }
  return { finish, request };
}

test.each([
  ['finish', 'http://localhost:8081', 'http://localhost:8081/app-return?status=ok', 1],
  ['abandon', null, 'quorela://app-return?status=cancel', 0],
])('%s, opened from %s, returns to %s and works once', async (button, appOrigin, location, finishes) => {
  const { finish, request } = openFlow(appOrigin);
  expect(await (await request(':token')).text()).toContain('&lt;script&gt;');
  expect((await request(button)).headers.get('location')).toBe(location);
  expect((await request('finish')).status).toBe(410);
  expect(finish).toHaveBeenCalledTimes(finishes);
});
