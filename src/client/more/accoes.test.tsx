import { device } from '@test/device';
import { backend, offline, withStatus } from '@test/fakeBackend';
import { renderWithProviders } from '@test/renderWithProviders';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import pt from '@/catalogues/pt.json';
import { AccountActions } from './AccountActions';
import { TornarMassagista } from './TornarMassagista';

test.each([
  ['a refusal', withStatus(400, { code: 'P0001' }), pt.clienteHome.tornar.error],
  ['no answer', offline, pt.comum.semResposta],
  ['a server at fault', withStatus(500), pt.comum.semResposta],
])('becoming a therapist tells %s for what it is', async (_, resposta, title) => {
  backend.on('POST /rest/v1/rpc/self_switch_to_massagista', resposta);
  backend.on('GET /rest/v1/profiles', []);
  await renderWithProviders(<TornarMassagista />);

  void fireEvent.press(screen.getByRole('button', { name: 'Quero ser massagista' }));
  await waitFor(() => expect(device.alerts).toHaveLength(1));
  await act(async () => device.pressAlertButton('Quero ser massagista'));

  await waitFor(() => expect(device.alerts.at(-1)?.text).toContain(title));
});

test('a failed push test replaces the result of the one before', async () => {
  backend.on('GET /rest/v1/profiles', { is_admin: true });
  backend.on('POST /api/app/push/test', { web: 2 });
  await renderWithProviders(<AccountActions />);
  const testar = async () =>
    fireEvent.press(await screen.findByRole('button', { name: pt.nativeAuth.testPush }));

  await testar();
  await screen.findByText('web 2 · app 0');
  backend.on('POST /api/app/push/test', offline);
  await testar();

  expect(await screen.findByText('—')).toBeOnTheScreen();
});
