import { NavigationContext } from 'expo-router/react-navigation';
import { use, useEffect, useState } from 'react';
import { createStore, useStore } from '@/core/store';
import { useAppActive } from '@/platform/appState';

/**
 * Whether the calling screen has navigation focus. An overlay outside every screen always has it, where
 * the router's own `useIsFocused` would throw.
 */
export function useFocused(): boolean {
  const navigation = use(NavigationContext);
  // A store and not state: it renders at once.
  const [focused] = useState(() => createStore(true));

  useEffect(() => {
    if (!navigation) return;
    focused.set(navigation.isFocused());
    const stopFocus = navigation.addListener('focus', () => focused.set(true));
    const stopBlur = navigation.addListener('blur', () => focused.set(false));
    return () => {
      stopFocus();
      stopBlur();
    };
  }, [navigation, focused]);

  return useStore(focused);
}

/** Whether the user is looking at the calling screen: it has focus and the app is in the foreground. */
export function useEcraAtivo(): boolean {
  const focused = useFocused();
  const inForeground = useAppActive();
  return focused && inForeground;
}
