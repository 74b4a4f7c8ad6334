import { device } from '@test/device';
import { backend } from '@test/fakeBackend';
import { renderWithProviders } from '@test/renderWithProviders';
import { act } from '@testing-library/react-native';
import { usePresenca } from './usePresenca';

const PING = 'POST /rest/v1/rpc/atualizar_presenca';

function Area() {
  usePresenca();
  return null;
}

async function pingsAfter(minutes: number) {
  await act(async () => {
    jest.advanceTimersByTime(minutes * 60_000);
    device.setAppState('active');
    await jest.advanceTimersByTimeAsync(0);
  });
  return backend.sent(PING).length;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a client sends no position', async () => {
  device.location.permission.status = 'granted';
  await renderWithProviders(<Area />);
  expect(await pingsAfter(0)).toBe(0);
});

test('a therapist is never asked, and pings at most hourly once there is a position to send', async () => {
  await renderWithProviders(<Area />, { auth: { role: 'massagista' } });
  expect(await pingsAfter(0)).toBe(0);
  expect(device.location.permission.prompts).toBe(0);

  device.location.permission.status = 'granted';
  device.location.coords = null;
  expect(await pingsAfter(1)).toBe(0);

  backend.on(PING, {});
  device.location.coords = { latitude: 41.15, longitude: -8.61 };
  expect([await pingsAfter(1), await pingsAfter(59), await pingsAfter(1)]).toEqual([1, 1, 2]);
  expect(backend.sent(PING)[0]?.body).toEqual({ p_lat: 41.15, p_lng: -8.61 });
});
