import { renderWithProviders } from '@test/renderWithProviders';
import { act, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { DAY_MS, MINUTE_MS } from '@/rules/time/units';
import { CartaoDaProxima } from './home/CartaoDaProxima';
import type { MarcacaoDoPainel } from './home/painel';
import { ProximaJanela } from './profile/ProximaJanela';

beforeEach(() => jest.useFakeTimers({ now: Date.parse('2026-12-10T12:00:00Z') }));
afterEach(() => jest.useRealTimers());

const proxima = { starts_at: '2026-12-12T10:00:00+00:00', status: 'accepted' } as MarcacaoDoPainel;
const sexta = [{ weekday: 4, start_time: '09:00', end_time: '18:00' }];

it.each<[string, ReactElement, RegExp, RegExp]>([
  ['the next session', <CartaoDaProxima key="a" proxima={proxima} />, /daqui a 2 dias/, /é amanhã/],
  [
    'the next free hour',
    <ProximaJanela key="b" janelas={sexta} onEscolher={jest.fn()} />,
    /já amanhã/,
    /já hoje/,
  ],
])('%s is told in the days of now, however long the screen stays open', async (_, ecra, antes, depois) => {
  await renderWithProviders(ecra);
  expect(screen.getByText(antes)).toBeOnTheScreen();
  await act(() => jest.advanceTimersByTimeAsync(DAY_MS));
  expect(screen.getByText(depois)).toBeOnTheScreen();
});

it('the next session goes when it lapses', async () => {
  const flash = { kind: 'flash', payment_status: 'none', created_at: '2026-12-10T11:55:00Z' } as const;
  await renderWithProviders(
    <CartaoDaProxima proxima={{ ...proxima, ...flash, starts_at: '2026-12-10T12:55:00Z' }} />,
  );
  expect(screen.getByText(/quinta-feira, 10 de dezembro$/)).toBeOnTheScreen();
  await act(() => jest.advanceTimersByTimeAsync(6 * MINUTE_MS));
  expect(screen.queryByText(/10 de dezembro/)).toBeNull();
});
