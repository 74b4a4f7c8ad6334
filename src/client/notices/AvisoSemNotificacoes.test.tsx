import { device } from '@test/device';
import { backend, offline, withStatus } from '@test/fakeBackend';
import { renderWithProviders } from '@test/renderWithProviders';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AvisoSemNotificacoes } from './AvisoSemNotificacoes';

test('goes away when the user comes back from the settings with notifications on', async () => {
  device.notifications.permission.status = 'denied';
  await renderWithProviders(<AvisoSemNotificacoes papel="cliente" />);
  await screen.findByText('Ligar os avisos');

  await act(async () => device.setAppState('background'));
  device.notifications.permission.status = 'granted';
  await act(async () => device.setAppState('active'));

  await waitFor(() => expect(screen.queryByText('Ligar os avisos')).toBeNull());
});

test.each([
  ['no network', offline],
  ['a server at fault', withStatus(500)],
])('goes away with the permission, though %s kept the phone from being registered', async (_, answer) => {
  backend.on('POST /api/app/push/token', answer);
  await renderWithProviders(<AvisoSemNotificacoes papel="cliente" />);
  await fireEvent.press(await screen.findByText('Ligar os avisos'));
  await waitFor(() => expect(screen.queryByText('Ligar os avisos')).toBeNull());
  expect(device.openedUrls).toEqual([]);
});
