import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

// Both calls reject when the system has already taken its splash away, which is no harm.

export function holdNativeSplash(): void {
  preventAutoHideAsync().catch(() => {});
}

export function hideNativeSplash(): void {
  hideAsync().catch(() => {});
}
