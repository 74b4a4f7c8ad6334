import { device } from '@test/device';
import { act } from '@testing-library/react-native';
import { renderRouter } from 'expo-router/testing-library';
import { Linking, Platform } from 'react-native';
import { openHostedFlow } from '@/platform/browser';
import * as nativeIntent from '@/routes/+native-intent';

const RETURN = 'quorela://app-return?status=success';
const Blank = () => null;

function start() {
  // The router's test kit stubs its link listener.
  jest.requireMock('expo-linking').addEventListener = Linking.addEventListener;
  const routes = { '+native-intent': nativeIntent, waiting: Blank, other: Blank, 'app-return': Blank };
  return renderRouter(routes, { initialUrl: '/waiting' });
}

const deliver = (url: string) => act(async () => device.events.link.emit({ url }));
const pass = () => act(() => jest.advanceTimersByTimeAsync(1000));

test('the return of a hosted flow leaves the screen where it is, and a later link navigates', async () => {
  const app = await start();
  device.hostedFlowReturn = RETURN;
  expect(await act(() => openHostedFlow('https://pay.example'))).toEqual({
    returned: true,
    status: 'success',
  });
  await pass();
  expect(app.getPathname()).toBe('/waiting');

  await deliver(RETURN);
  expect(app.getPathname()).toBe('/app-return');
});

if (Platform.OS === 'android') {
  test.each([
    [RETURN, { returned: true, status: 'success' }, '/waiting'],
    ['quorela://other', { returned: false }, '/other'],
  ])('%s arrives just after the browser was reported closed', async (link, end, pathname) => {
    const app = await start();
    const flow = openHostedFlow('https://pay.example');
    await act(() => jest.advanceTimersByTimeAsync(50));
    await deliver(link);
    await pass();
    expect([await flow, app.getPathname()]).toEqual([end, pathname]);
  });
}
