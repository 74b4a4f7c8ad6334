import { useSyncExternalStore } from 'react';
import { AppState, type AppStateStatus } from 'react-native';

/** Returns the function that stops listening. In a browser the state follows the tab's visibility. */
export function onAppStateChange(listener: (state: AppStateStatus) => void): () => void {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

/** Each return to the foreground. */
export function onForeground(listener: () => void): () => void {
  return onAppStateChange((state) => state === 'active' && listener());
}

/** The state is unknown for the first moments of a run, which counts as active. */
export function isAppActive(): boolean {
  return AppState.currentState !== 'background' && AppState.currentState !== 'inactive';
}

export function useAppActive(): boolean {
  return useSyncExternalStore(onAppStateChange, isAppActive);
}
