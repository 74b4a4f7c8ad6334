import { backend, offline, withStatus } from '@test/fakeBackend';
import { act, renderHook } from '@testing-library/react-native';
import { type Intention, newIntention, useIntentions } from './intentions';
import { postJson } from './postJson';

async function keysOf(...intentions: Intention[]) {
  for (const intention of intentions) await postJson('/api/app/conta', intention);
  return backend.sent('POST /api/app/conta').map(({ headers }) => headers.get('idempotency-key'));
}

test.each([
  ['no network', offline, false],
  ["a hotel's sign-in page", new Response('<html>', { headers: { 'Content-Type': 'text/html' } }), false],
  ['a gateway that gave up', withStatus(504), false],
  ['a gateway that asks to slow down', withStatus(429), false],
  ['a session to renew', withStatus(401, { error: 'unauthorized' }), false],
  ['a refusal', withStatus(409, { error: 'estado' }), true],
  ['a success', { ok: true }, true],
])('after %s, the next try has a new key: %#', async (_, answer, renewed) => {
  backend.on('POST /api/app/conta', answer);
  const intention = newIntention();
  const keys = await keysOf(intention, intention);
  const [first, second] = [keys.at(0), keys.at(-1)];
  expect(first).toMatch(/^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/);
  expect(second !== first).toBe(renewed);
});

test('each thing has its own, and a changed mind starts anew', async () => {
  const { result, rerender } = await renderHook(useIntentions);
  const on = result.current('vote', 'on').key;
  await act(() => rerender(undefined));
  expect(result.current('vote', 'on').key).toBe(on);
  expect(result.current('other', 'on').key).not.toBe(on);
  expect(result.current('vote', 'off').key).not.toBe(on);
  expect(result.current('vote', 'on').key).not.toBe(on);
});
