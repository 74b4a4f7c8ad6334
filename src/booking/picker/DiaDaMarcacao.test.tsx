import { renderWithProviders } from '@test/renderWithProviders';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { diaDaSemana } from '@/rules/time/calendario';
import { DiaDaMarcacao } from './DiaDaMarcacao';
import { MarcarPeloDia } from './MarcarPeloDia';
import { agruparServicos } from './vagas';

const oferta = {
  grupos: agruparServicos([{ service: 'relaxamento', duration_min: 60, price_eur: 60 }]),
  windows: [{ weekday: diaDaSemana('2027-01-11'), start_time: '16:00', end_time: '18:00' }],
  busyList: [],
  nome: 'Marta',
  preferido: { service: 'relaxamento', duration: 60 },
  onEscolher: jest.fn(),
};

beforeEach(() => jest.useFakeTimers({ now: new Date('2027-01-11T15:59:30Z') }));
afterEach(() => jest.useRealTimers());

test('a start that passes while it is chosen is let go', async () => {
  await renderWithProviders(<DiaDaMarcacao {...oferta} dia="2027-01-11" situacao="aberto" />);
  await fireEvent.press(await screen.findByText('16:00'));
  expect(screen.getByRole('button', { name: 'Continuar · 16:00' })).toBeEnabled();

  await act(() => jest.advanceTimersByTimeAsync(31_000));
  expect(screen.queryByText(/16:00/)).toBeNull();
  expect(screen.getByRole('button', { name: 'Escolhe uma hora' })).toBeDisabled();
});

test('a start that passes while the calendar is open is no longer counted', async () => {
  await renderWithProviders(<MarcarPeloDia {...oferta} diaPedido={null} tema={null} />);
  expect(screen.getByRole('button', { name: /^Dia 11, 3 vagas/ })).toBeOnTheScreen();

  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(screen.getByRole('button', { name: /^Dia 11, 2 vagas/ })).toBeOnTheScreen();
});
