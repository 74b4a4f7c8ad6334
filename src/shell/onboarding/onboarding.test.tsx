import { device } from '@test/device';
import { backend } from '@test/fakeBackend';
import { renderWithProviders, SIGNED_OUT } from '@test/renderWithProviders';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AutostartNudge } from './AutostartNudge';
import { PermissionsOnboarding } from './PermissionsOnboarding';

test('the welcome asks for both permissions, registers for push and never returns, even after a refusal', async () => {
  device.location.permission.answer = 'denied';
  backend.on('POST /api/app/push/token', {});
  await renderWithProviders(<PermissionsOnboarding />);
  await fireEvent.press(await screen.findByRole('button', { name: 'Ativar' }));

  await waitFor(() => expect(backend.sent('POST /api/app/push/token')).toHaveLength(1));
  expect([device.notifications.permission.prompts, device.location.permission.prompts]).toEqual([1, 1]);
  expect(screen.queryByText('Bem-vindo à Quorela')).toBeNull();

  await renderWithProviders(<PermissionsOnboarding />);
  expect(screen.queryByText('Bem-vindo à Quorela')).toBeNull();
});

test.each([
  ['a visitor', 'POCO', SIGNED_OUT],
  ['a phone that leaves background apps alone', 'google', undefined],
])('the autostart nudge spares %s', async (_, brand, auth) => {
  device.brand = brand;
  await renderWithProviders(<AutostartNudge />, { auth });
  expect(screen.queryByRole('button')).toBeNull();
});

test('the autostart nudge leads to the settings, once', async () => {
  device.brand = 'HONOR';
  await renderWithProviders(<AutostartNudge />);
  await fireEvent.press(await screen.findByRole('button', { name: 'Abrir definições' }));
  expect(device.openedUrls).toEqual(['app-settings:']);

  await renderWithProviders(<AutostartNudge />);
  expect(screen.queryByRole('button')).toBeNull();
});
