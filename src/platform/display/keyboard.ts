import { type KeyboardMetrics, Platform } from 'react-native';

/** Android draws the app edge to edge and lets the keyboard cover it; on iOS a scroll view makes room by itself. */
export const keyboardCoversScrollViews = Platform.OS === 'android';

/**
 * How far an open keyboard reaches above the system's bottom bar. Android says just that. iOS gives a frame that may
 * run past the window's end, as with a hardware keyboard, and includes the bar.
 */
export function keyboardReach({ height, screenY }: KeyboardMetrics, windowHeight: number, bottomBar: number) {
  return Platform.OS === 'ios' ? Math.min(height, windowHeight - screenY) - bottomBar : height;
}
