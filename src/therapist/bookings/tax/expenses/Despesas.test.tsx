import { backend } from '@test/fakeBackend';
import { renderWithProviders } from '@test/renderWithProviders';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { avancoDoServidor } from '@/core/horaCerta';
import { DAY_MS, MINUTE_MS } from '@/rules/time/units';
import { Despesas } from './Despesas';

const esperar = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-12-31T23:58:30') }));
afterEach(() => jest.useRealTimers());

it.each([
  ['three minutes after midnight', 4.5 * MINUTE_MS, 0, '2027-01-01', /1 de janeiro de 2027/],
  ['at midnight, before the form has followed', 1.5 * MINUTE_MS, 0, '2026-12-31', /31 de dezembro de 2026/],
  ['by a device whose clock is a day behind', 0, DAY_MS, '2027-01-01', /1 de janeiro de 2027/],
])('an expense is booked on the day that the form shows, %s', async (_, aberta, avanco, dia, porExtenso) => {
  avancoDoServidor.set(avanco);
  backend.on('GET /rest/v1/expenses', []);
  backend.on('GET /rest/v1/bookings_detalhe', []);
  backend.on('POST /rest/v1/expenses', {});
  await renderWithProviders(<Despesas />);
  await esperar(0);
  await fireEvent.press(screen.getByRole('radio', { name: 'Material' }));
  await fireEvent.changeText(screen.getByLabelText('Valor (€)'), '12');

  await esperar(aberta);
  expect(screen.getByText(/^Fica com a data de/)).toHaveTextContent(porExtenso);
  await fireEvent.press(screen.getByRole('button', { name: 'Adicionar despesa' }));
  await esperar(0);
  expect(backend.sent('POST /rest/v1/expenses')).toMatchObject([{ body: { spent_on: dia } }]);
});
