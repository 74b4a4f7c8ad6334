import { renderWithProviders } from '@test/renderWithProviders';
import { act, screen } from '@testing-library/react-native';
import { MoneyCount } from './MoneyCount';

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('counts up to the amount, and shows one that changes on the way at once', async () => {
  await renderWithProviders(<MoneyCount cents={6000} />);
  await wait(300);
  expect(screen.getByText(/^€[1-5]\d$/)).toBeTruthy();

  await screen.rerender(<MoneyCount cents={8000} />);
  await wait(20);
  expect(screen.getByText('€80')).toBeTruthy();
});

test('ends on the amount when no frame ever comes', async () => {
  const frames = jest.spyOn(globalThis, 'requestAnimationFrame').mockReturnValue(0);
  await renderWithProviders(<MoneyCount cents={12_345} />);
  await wait(1600);
  frames.mockRestore();
  expect(screen.getByText('€123')).toBeTruthy();
});
