import { renderWithProviders } from '@test/renderWithProviders';
import { act, screen } from '@testing-library/react-native';
import { summarizeYear } from '@/rules/earnings/earnings';
import { DAY_MS } from '@/rules/time/units';
import { Ganhos } from './Ganhos';

test('the period of a screen left open ends on the new day', async () => {
  jest.useFakeTimers({ now: Date.parse('2026-05-04T12:00:00Z') });
  await renderWithProviders(<Ganhos s={summarizeYear([], 2026)} />);
  expect(screen.getByText(/4 de maio/)).toBeOnTheScreen();

  await act(() => jest.advanceTimersByTimeAsync(DAY_MS));
  expect(screen.getByText(/5 de maio/)).toBeOnTheScreen();
});
