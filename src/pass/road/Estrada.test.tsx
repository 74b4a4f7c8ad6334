import { renderWithProviders } from '@test/renderWithProviders';
import { fireEvent, screen } from '@testing-library/react-native';
import { marcos } from '@/rules/pass/estrada';
import { Estrada } from './Estrada';

async function mostrar(aAbrir: number | null) {
  const aoAbrir = jest.fn();
  await renderWithProviders(
    <Estrada
      marcos={marcos(6)}
      nivel={5}
      pct={40}
      dentro={400}
      total={5400}
      resgatados={new Set([1, 2, 3, 4])}
      avatar={null}
      nome="Ana"
      aAbrir={aAbrir}
      aoAbrir={aoAbrir}
      labelDe={({ tipo }) => tipo}
    />,
  );
  await fireEvent(screen.getByTestId('estrada'), 'layout', { nativeEvent: { layout: { width: 350 } } });
  return aoAbrir;
}

it("tells each of a therapist's stops, and opens only the one that waits", async () => {
  const aoAbrir = await mostrar(null);
  const situacoes = screen.getAllByText(/Ativo|Ganho|Toca|Faltam/).map(({ props }) => props.children);
  expect(situacoes).toEqual(['Ativo', 'Ativo', 'Ganho', 'Ativo', 'Toca para abrir', 'Faltam 600 PR']);

  await fireEvent.press(screen.getByRole('button'));
  expect(aoAbrir).toHaveBeenCalledWith(5);
});

it('takes no press while another level is being opened', async () => {
  const aoAbrir = await mostrar(4);
  await fireEvent.press(screen.getByRole('button'));
  expect(aoAbrir).not.toHaveBeenCalled();
});
