import { authenticateAsync, hasHardwareAsync, isEnrolledAsync } from 'expo-local-authentication';

type Desbloqueio = 'ok' | 'recusado' | 'sem-biometria';

/** Whether there is a reader with a finger or face enrolled. A browser has none. */
export async function biometriaDisponivel(): Promise<boolean> {
  try {
    return (await hasHardwareAsync()) && (await isEnrolledAsync());
  } catch {
    return false;
  }
}

/** Asks the device's owner to prove who they are. Callers go ahead unless the answer is "recusado". */
export async function pedirDesbloqueio(promptMessage: string, cancelLabel: string): Promise<Desbloqueio> {
  if (!(await biometriaDisponivel())) return 'sem-biometria';
  try {
    const { success } = await authenticateAsync({ promptMessage, cancelLabel, disableDeviceFallback: false });
    return success ? 'ok' : 'recusado';
  } catch {
    // A check that broke was not passed.
    return 'recusado';
  }
}
