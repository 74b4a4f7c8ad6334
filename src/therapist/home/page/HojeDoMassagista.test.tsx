import { renderWithProviders } from '@test/renderWithProviders';
import { act, screen } from '@testing-library/react-native';
import { DAY_MS } from '@/rules/time/units';
import { demoMarcacao } from '@/therapist/bookings/list/samples';
import { HojeDoMassagista } from './HojeDoMassagista';

test("a page left open lists the new day's sessions", async () => {
  jest.useFakeTimers({ now: Date.parse('2027-01-10T12:00:00Z') });
  const as = (starts_at: string) => demoMarcacao({ id: starts_at, starts_at });
  const abertas = [as('2027-01-10T18:00:00Z'), as('2027-01-11T09:30:00Z')];
  await renderWithProviders(
    <HojeDoMassagista abertas={abertas} vista={null} onMarcacoes={jest.fn()} onGestao={jest.fn()} />,
  );
  expect(screen.queryByText('09:30')).toBeNull();

  await act(() => jest.advanceTimersByTimeAsync(DAY_MS));
  expect(screen.getByText('09:30')).toBeOnTheScreen();
  expect(screen.queryByText('18:00')).toBeNull();
});
