import type { ReactNode } from 'react';
import { Dimensions, Platform } from 'react-native';
import {
  type Rect,
  SafeAreaInsetsContext,
  SafeAreaProvider,
  useSafeAreaFrame,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';

/** Tells everything below it what the system covers. */
export function SafeArea({ children }: { children: ReactNode }) {
  const isPad = Platform.OS === 'ios' && Platform.isPad;
  return <SafeAreaProvider>{isPad ? <BelowButtons>{children}</BelowButtons> : children}</SafeAreaProvider>;
}

/** iPadOS draws a window's buttons over its top left corner, which the regular safe area leaves out. */
function BelowButtons({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets();
  const { top } = useSafeAreaInsets({ cornerAdaptation: 'vertical' });
  const isWindow = !fillsScreen(useSafeAreaFrame());
  return (
    <SafeAreaInsetsContext value={isWindow ? { ...insets, top } : insets}>{children}</SafeAreaInsetsContext>
  );
}

/**
 * Full screen there are no buttons, but the display's round corners would count. React Native is late to hear of a new
 * window size or a turned screen, so this asks for neither.
 */
function fillsScreen({ width, height }: Rect) {
  const screen = Dimensions.get('screen');
  return width * height === screen.width * screen.height;
}
