import { device } from '@test/device';
import { backend, offline, withStatus } from '@test/fakeBackend';
import { renderWithProviders } from '@test/renderWithProviders';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { BotaoDeGuardar } from './BotaoDeGuardar';

test.each([
  ['says that it does not know, when that cannot be read either', withStatus(500), 1],
  ['goes back in silence to what is stored', [], 0],
])(
  'a heart whose reply was lost %s',
  async (_, stored, alerts) => {
    backend.on('POST /rest/v1/favorites', offline);
    backend.on('GET /rest/v1/favorites', stored);
    const reler = jest.fn();
    await renderWithProviders(<BotaoDeGuardar id="m1" userId="u1" isFav={false} reler={reler} />);
    await fireEvent.press(screen.getByRole('button', { name: 'Guardar' }));
    await waitFor(() => expect(reler).toHaveBeenCalled());
    expect(device.alerts).toHaveLength(alerts);
    expect(screen.getByRole('button', { name: 'Guardar' })).toBeEnabled();
  },
  20_000,
);
