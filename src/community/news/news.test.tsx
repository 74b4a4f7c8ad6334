/*
 * Exercises the notes through what a reader can see and press: the first test walks the pages with
 * a made-up changelog, the second compares and enlarges a picture. Buttons and texts are found by
 * their Portuguese names.
 */
import { renderWithProviders } from '@test/renderWithProviders';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as changelog from '@/core/changelog/localizedChangelog';
import { CorpoNovidades } from './CorpoNovidades';
import { FotoDaNovidade } from './FotoDaNovidade';

// The banner and the feedback buttons draw nothing here, which leaves the notes and the pager
// alone on the screen.
jest.mock('./FaixaVersaoNova', () => ({ FaixaVersaoNova: () => null }));
jest.mock('@/ui/feedback/FeedbackButton', () => ({ FeedbackButton: () => null }));

const press = (name: string, role = 'button') => fireEvent.press(screen.getByRole(role, { name }));

test('the notes come ten to a page, and only the newest of all is new', async () => {
  // Twenty-three entries make two full pages and a last one of three. They share a date, so their
  // titles are what keeps the list keys distinct.
  const entradas = Array.from({ length: 23 }, (_, i) => ({
    date: '2026-01-01',
    title: `Nota ${i + 1}`,
    items: [],
    points: [],
  }));
  jest.spyOn(changelog, 'localizedChangelog').mockReturnValue(entradas);
  const aoMudarDePagina = jest.fn();
  await renderWithProviders(<CorpoNovidades aoMudarDePagina={aoMudarDePagina} />);
  expect(screen.getAllByText('Novo')).toHaveLength(1);
  expect(screen.queryByLabelText('Anterior')).toBeNull();

  // Seguinte leads to page 2, Página 2 is then the current page and does nothing, and Página 3
  // moves on. Three presses thus give the two calls expected below.
  for (const name of ['Seguinte', 'Página 2', 'Página 3']) await press(name);
  expect(screen.getAllByText(/^Nota/).map(({ children }) => children.join())).toEqual([
    'Nota 21',
    'Nota 22',
    'Nota 23',
  ]);
  expect(screen.queryByText('Novo')).toBeNull();
  expect(screen.queryByLabelText('Seguinte')).toBeNull();
  expect(aoMudarDePagina).toHaveBeenCalledTimes(2);
});

test('the viewer enlarges the picture that was chosen, in its own proportions', async () => {
  await renderWithProviders(
    <FotoDaNovidade
      shot={{ now: '/n.webp', before: '/b.webp', ratio: 1, beforeRatio: 2, alt: 'A agenda' }}
    />,
  );
  await press('Antes', 'radio');
  await press('Ampliar a fotografia: A agenda');
  // The window is given the same label as the picture inside it, so the last match is taken to
  // reach the image.
  const ampliada = screen.getAllByLabelText('A agenda').at(-1);
  expect(ampliada).toHaveStyle({ aspectRatio: 2 });
  expect(JSON.stringify(ampliada?.props.source)).toContain('/b.webp');

  await press('Fechar');
  // Closing may take a moment, hence the wait.
  await waitFor(() => expect(screen.queryByLabelText('A agenda')).toBeNull());
});
