import { device } from '@test/device';
import { renderWithProviders } from '@test/renderWithProviders';
import { act, screen, waitFor } from '@testing-library/react-native';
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
