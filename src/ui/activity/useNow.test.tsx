import { backend } from '@test/fakeBackend';
import { act, renderHook } from '@testing-library/react-native';
import { supabase } from '@/core/backend/supabase';
import { avancoDoServidor } from '@/core/horaCerta';
import { DAY_MS, HOUR_MS, MINUTE_MS } from '@/rules/time/units';
import { useNow } from './useNow';

beforeEach(() => avancoDoServidor.set(0));

test.each([
  ['right', 0, 0],
  ['an hour fast', HOUR_MS, 0],
  ['ten minutes slow', -10 * MINUTE_MS, 0],
  ['a day fast', DAY_MS, 0],
  ['right, while the system puts the app to sleep before it hears the reply', 0, HOUR_MS],
])('the time is the server’s on a phone whose clock is %s', async (_, error, sleep) => {
  const start = Date.now();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(start + error);
  backend.on('GET /rest/v1/bookings', () => {
    clock.mockReturnValue(start + error + sleep);
    const headers = { 'Content-Type': 'application/json', Date: new Date(start).toUTCString() };
    return new Response('[]', { headers });
  });
  const { result } = await renderHook(() => useNow(DAY_MS));
  await act(async () => supabase.from('bookings').select('id'));
  clock.mockRestore();
  expect(Math.abs(result.current - start)).toBeLessThan(1000);
});
