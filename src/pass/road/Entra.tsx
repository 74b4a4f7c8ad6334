import { type ReactNode, useEffect } from 'react';
import Animated, {
  Easing,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

interface EntraProps {
  ativo: boolean;
  atraso: number;
  children: ReactNode;
}

/** Rises into view once `ativo`, and never goes back. */
export function Entra({ ativo, atraso, children }: EntraProps) {
  const reduzido = useReducedMotion();
  const valor = useSharedValue(reduzido ? 1 : 0);

  useEffect(() => {
    if (!ativo || reduzido) return;
    valor.set(withDelay(atraso, withTiming(1, { duration: 460, easing: Easing.out(Easing.back(1.4)) })));
  }, [ativo, reduzido, atraso, valor]);

  const estilo = useAnimatedStyle(() => ({
    opacity: Math.min(1, 1.5 * valor.get()),
    transform: [{ translateY: 16 * (1 - valor.get()) }, { scale: 0.88 + 0.12 * valor.get() }],
  }));

  return (
    <Animated.View pointerEvents="box-none" style={estilo}>
      {children}
    </Animated.View>
  );
}
