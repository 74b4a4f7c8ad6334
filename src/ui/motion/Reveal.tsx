import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { useEntrance } from './useEntrance';

interface RevealProps {
  children?: ReactNode;
  delay?: number;
  style?: StyleProp<ViewStyle>;
}

/** A slow entrance for a single block. */
export function Reveal({ children, delay, style }: RevealProps) {
  const entrance = useEntrance({ rise: 25, duration: 700, delay });
  return <Animated.View style={[style, entrance]}>{children}</Animated.View>;
}
