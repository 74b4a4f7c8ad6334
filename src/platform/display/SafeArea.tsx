import type { ReactNode } from 'react';
import { Dimensions, Platform, type ScaledSize, useWindowDimensions } from 'react-native';
import { SafeAreaInsetsContext, SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';

/** Tells everything below it what the system covers. */
export function SafeArea({ children }: { children: ReactNode }) {
  const isPad = Platform.OS === 'ios' && Platform.isPad;
  return <SafeAreaProvider>{isPad ? <BelowButtons>{children}</BelowButtons> : children}</SafeAreaProvider>;
}

/** iPadOS draws a window's buttons over its top left corner, which the regular safe area leaves out. */
function BelowButtons({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets();
  const { top } = useSafeAreaInsets({ cornerAdaptation: 'vertical' });
  const isWindow = !fillsScreen(useWindowDimensions());
  return (
    <SafeAreaInsetsContext value={isWindow ? { ...insets, top } : insets}>{children}</SafeAreaInsetsContext>
  );
}

/** Full screen there are no buttons, but the display's round corners would count. */
function fillsScreen({ width, height }: ScaledSize) {
  const screen = Dimensions.get('screen');
  return width === screen.width && height === screen.height;
}
