import { backend } from '@test/fakeBackend';
import { Providers } from '@test/renderWithProviders';
import { act, renderHook } from '@testing-library/react-native';
import { agoraDeRelogioIso } from '@/rules/time/relogio';
import { HOUR_MS, MINUTE_MS } from '@/rules/time/units';
import { useConversa } from './useConversa';

const ID = '00000000-0000-4000-8000-000000000001';
const MARCACAO = 'GET /rest/v1/bookings_detalhe';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a booking that is for now is read again until it starts', async () => {
  const agora = Date.now();
  const marcacao = {
    kind: 'flash',
    status: 'accepted',
    payment_status: 'paid',
    created_at: new Date(agora).toISOString(),
    massagista_id: 'm',
    cliente_id: 'c',
  };
  const comecaEm = (ms: number) =>
    backend.on(MARCACAO, [{ ...marcacao, starts_at: agoraDeRelogioIso(agora + ms) }]);
  for (const lida of ['blocks', 'booking_checkins_status', 'messages'])
    backend.on(`GET /rest/v1/${lida}`, []);
  const leiturasNoQuartoDeMinuto = async () => {
    const antes = backend.sent(MARCACAO).length;
    await act(() => jest.advanceTimersByTimeAsync(MINUTE_MS / 4));
    return backend.sent(MARCACAO).length - antes;
  };

  comecaEm(HOUR_MS);
  await renderHook(() => useConversa(ID, 'c', agora), { wrapper: Providers });
  await act(() => jest.advanceTimersByTimeAsync(0));
  expect(await leiturasNoQuartoDeMinuto()).toBe(1);
  comecaEm(-MINUTE_MS);
  expect(await leiturasNoQuartoDeMinuto()).toBe(1);
  expect(await leiturasNoQuartoDeMinuto()).toBe(0);
});
