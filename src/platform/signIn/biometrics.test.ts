import * as LocalAuthentication from 'expo-local-authentication';
import { pedirDesbloqueio } from './biometrics';

jest.mock('expo-local-authentication', () => ({
  hasHardwareAsync: async () => true,
  isEnrolledAsync: jest.fn(),
  authenticateAsync: jest.fn(),
}));
const device = jest.mocked(LocalAuthentication);

const yes = async () => true;
const passes = async () => ({ success: true }) as const;
const cancels = async () => ({ success: false, error: 'user_cancel' }) as const;
const breaks = () => Promise.reject(new Error('broken'));

test.each([
  ['the owner passes', yes, passes, 'ok'],
  ['the owner cancels', yes, cancels, 'recusado'],
  ['the prompt breaks', yes, breaks, 'recusado'],
  ['nothing is enrolled', async () => false, passes, 'sem-biometria'],
  ['the reader cannot be asked', breaks, passes, 'sem-biometria'],
])('when %s', async (_, enrolled, prompt, expected) => {
  device.isEnrolledAsync.mockImplementation(enrolled);
  device.authenticateAsync.mockImplementation(prompt);
  expect(await pedirDesbloqueio('Confirma que és tu', 'Cancelar')).toBe(expected);
});
