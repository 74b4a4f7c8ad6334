/*
 * Renders the check-in card against a fake backend and looks for what the therapist would see. One
 * test covers a prize waiting to be used, the other a day that changes while the app is in the
 * background.
 */
import { device } from '@test/device';
import { backend } from '@test/fakeBackend';
import { renderWithProviders } from '@test/renderWithProviders';
import { act, screen } from '@testing-library/react-native';
import { MOCK_SESSION } from '@/core/auth/mockSession';
import { supabase } from '@/core/backend/supabase';
import { CheckinDiarioCard } from './CheckinDiarioCard';

// Puts the real clock back, so the fake one of the second test can't leak into another.
afterEach(() => jest.useRealTimers());

test('a waiting prize leaves the day’s check-in to be marked', async () => {
  jest.spyOn(supabase, 'storedSession').mockResolvedValue(MOCK_SESSION);
  // A null `usado_booking_id` makes this a prize not yet used.
  backend.on('GET /rest/v1/premios_checkin', [{ id: 'p', ate_dia: '2027-03-01', usado_booking_id: null }]);
  backend.on('GET /rest/v1/checkins_diarios', []);
  backend.on('GET /rest/v1/bookings', []);
  await renderWithProviders(<CheckinDiarioCard />, { auth: { role: 'massagista' } });
  expect(await screen.findByText(/Ganhaste!/)).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Marcar presença' })).toBeTruthy();
});

test('an app left open overnight offers the new day’s check-in', async () => {
  // Months count from 0, so this is 10 March 2027 at 22:00 local time, the same day as the stored
  // check-in.
  jest.useFakeTimers({ now: new Date(2027, 2, 10, 22) });
  jest.spyOn(supabase, 'storedSession').mockResolvedValue(MOCK_SESSION);
  backend.on('GET /rest/v1/premios_checkin', []);
  backend.on('GET /rest/v1/checkins_diarios', [{ dia: '2027-03-10' }]);
  await renderWithProviders(<CheckinDiarioCard />, { auth: { role: 'massagista' } });
  expect(await screen.findByRole('button', { name: /^Presença marcada hoje/ })).toBeTruthy();

  await act(async () => device.setAppState('background'));
  // The clock moves while the app is in the background, so the new date is in place when it wakes.
  // The backend still returns only the check-in of the 10th, hence 1 of 30 days and a button for
  // the 11th.
  jest.setSystemTime(new Date(2027, 2, 11, 8));
  await act(async () => device.setAppState('active'));
  expect(await screen.findByRole('button', { name: 'Marcar presença · 1 de 30 dias' })).toBeTruthy();
});
