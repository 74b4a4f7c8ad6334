import { renderWithProviders } from '@test/renderWithProviders';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { diaDaSemana } from '@/rules/time/calendario';
import { DiaDaMarcacao } from './DiaDaMarcacao';
import { agruparServicos } from './vagas';

afterEach(() => jest.useRealTimers());

test('a start that passes while it is chosen is let go', async () => {
  jest.useFakeTimers({ now: new Date('2027-01-11T15:59:30Z') });
  await renderWithProviders(
    <DiaDaMarcacao
      dia="2027-01-11"
      situacao="aberto"
      grupos={agruparServicos([{ service: 'relaxamento', duration_min: 60, price_eur: 60 }])}
      windows={[{ weekday: diaDaSemana('2027-01-11'), start_time: '16:00', end_time: '18:00' }]}
      busyList={[]}
      nome="Marta"
      preferido={{ service: 'relaxamento', duration: 60 }}
      onEscolher={jest.fn()}
    />,
  );
  await fireEvent.press(await screen.findByText('16:00'));
  expect(screen.getByRole('button', { name: 'Continuar · 16:00' })).toBeEnabled();

  await act(() => jest.advanceTimersByTimeAsync(31_000));
  expect(screen.queryByText(/16:00/)).toBeNull();
  expect(screen.getByRole('button', { name: 'Escolhe uma hora' })).toBeDisabled();
});
