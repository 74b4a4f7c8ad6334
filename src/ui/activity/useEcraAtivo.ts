import { NavigationContext } from 'expo-router/react-navigation';
import { use, useSyncExternalStore } from 'react';
import { useAppActive } from '@/platform/appState';

/** Whether the calling screen has navigation focus. An overlay outside every screen always has it. */
export function useFocused(): boolean {
  const navigation = use(NavigationContext);

  function subscribe(notify: () => void) {
    const stopFocus = navigation?.addListener('focus', notify);
    const stopBlur = navigation?.addListener('blur', notify);
    return () => {
      stopFocus?.();
      stopBlur?.();
    };
  }

  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}

/** Whether the user is looking at the calling screen: it has focus and the app is in the foreground. */
export function useEcraAtivo(): boolean {
  const focused = useFocused();
  const inForeground = useAppActive();
  return focused && inForeground;
}
