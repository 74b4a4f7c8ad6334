import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AmbientGlow } from '../surfaces/AmbientGlow';

/** The top safe area and the backdrop alone, for a screen whose own list runs to the edges. */
export function BareScreen({ children }: { children: ReactNode }) {
  const { top } = useSafeAreaInsets();

  return (
    <View className="flex-1 bg-canvas" style={{ paddingTop: top }}>
      <AmbientGlow />
      {children}
    </View>
  );
}
