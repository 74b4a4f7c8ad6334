import type { ReactNode } from 'react';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

interface SurgeProps {
  /** From 0, unseen and `descida` points lower, to 1. */
  valor: SharedValue<number>;
  descida: number;
  children: ReactNode;
}

/** The column of texts and buttons that follows a celebration's show. */
export function Surge({ valor, descida, children }: SurgeProps) {
  const estilo = useAnimatedStyle(() => ({
    opacity: valor.get(),
    transform: [{ translateY: descida * (1 - valor.get()) }],
  }));

  return (
    <Animated.View style={[{ alignSelf: 'stretch', alignItems: 'center', gap: 12, marginTop: 8 }, estilo]}>
      {children}
    </Animated.View>
  );
}
