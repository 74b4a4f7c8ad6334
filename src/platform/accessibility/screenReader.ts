import { useEffect, useState } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

export function useScreenReader(): boolean {
  const [on, setOn] = useState(false);

  useEffect(() => {
    AccessibilityInfo.isScreenReaderEnabled().then(setOn, () => {});
    const subscription = AccessibilityInfo.addEventListener('screenReaderChanged', setOn);
    return () => subscription.remove();
  }, []);

  return on;
}

/** Has the screen reader say a text. On iOS it waits its turn, or the button just pressed would be read over it. */
export function announce(text: string): void {
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
}

/** Goes with a live region that is no kit `Text`: says its text on iOS, which has none, whenever it changes. */
export function useLiveAnnouncement(text: string | null | undefined): void {
  useEffect(() => {
    if (text && Platform.OS === 'ios') announce(text);
  }, [text]);
}
