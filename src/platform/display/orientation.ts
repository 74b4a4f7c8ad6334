import { lockAsync, OrientationLock } from 'expo-screen-orientation';

/** A refusal is ignored. */
export async function lockToPortrait(): Promise<void> {
  await lockAsync(OrientationLock.PORTRAIT_UP).catch(() => {});
}
