import { AccessibilityInfo, type HostInstance } from 'react-native';

/** Takes the keyboard and the screen reader to what a press has opened or brought into view. */
export function moveFocus(view: HostInstance): void {
  // React Native sends it at once, which is before a view that the same press has drawn is there.
  requestAnimationFrame(() => AccessibilityInfo.sendAccessibilityEvent(view, 'focus'));
}

/**
 * Tells who cannot see it that another page has opened. A phone's system does so by itself; in a browser the page takes
 * the name of its heading, and the focus goes there or, on coming back, to what was pressed.
 */
export function usePageFocus(_path: string): void {}
