import { backend, withStatus } from '@test/fakeBackend';
import { renderWithProviders } from '@test/renderWithProviders';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import pt from '@/catalogues/pt.json';
import { OpcaoLembretes } from './OpcaoLembretes';

test.each([
  [[500, 500], false],
  [[200, 500], true],
  [[500, 200], false],
])('on and then off, answered with %j, ends on what the server holds', async (respostas, ligado) => {
  const porResponder: ((response: Response) => void)[] = [];
  backend.on('POST /api/app/lembretes', () => new Promise((resolve) => porResponder.push(resolve)));
  await renderWithProviders(<OpcaoLembretes inicial={false} />);

  await fireEvent.press(screen.getByRole('switch', { checked: false }));
  await fireEvent.press(screen.getByRole('switch', { checked: true }));
  for (const status of respostas) {
    await waitFor(() => expect(porResponder).toHaveLength(1));
    await act(async () => porResponder.pop()?.(withStatus(status)));
  }

  expect(await screen.findByRole('switch', { checked: ligado })).toBeOnTheScreen();
});

test('an outcome that nobody knows is told until a read shows it', async () => {
  backend.on('POST /api/app/lembretes', withStatus(500));
  const { rerender } = await renderWithProviders(<OpcaoLembretes inicial={false} />);
  await fireEvent.press(screen.getByRole('switch'));
  expect(await screen.findByText(pt.comum.semResposta)).toBeOnTheScreen();
  expect(screen.getByRole('switch', { checked: false })).toBeOnTheScreen();

  await rerender(<OpcaoLembretes inicial />);
  expect(screen.getByRole('switch', { checked: true })).toBeOnTheScreen();
  expect(screen.queryByText(pt.comum.semResposta)).toBeNull();
});
