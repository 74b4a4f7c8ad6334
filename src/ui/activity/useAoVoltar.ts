import { NavigationContext } from 'expo-router/react-navigation';
import { use, useEffect, useEffectEvent } from 'react';

/** Runs `action` each time the user comes back to the screen, but not when it opens. */
export function useAoVoltar(action: () => unknown): void {
  const navigation = use(NavigationContext);
  const onReturn = useEffectEvent(action);

  useEffect(() => {
    if (!navigation) return;
    let hasLeft = false;
    const stopBlur = navigation.addListener('blur', () => {
      hasLeft = true;
    });
    const stopFocus = navigation.addListener('focus', () => {
      if (hasLeft) onReturn();
    });
    return () => {
      stopBlur();
      stopFocus();
    };
  }, [navigation]);
}
