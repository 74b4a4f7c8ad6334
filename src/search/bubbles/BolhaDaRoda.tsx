import { type ReactNode, useEffect } from 'react';
import Animated, {
  Easing,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { Pressable } from '@/ui/Pressable';
import { cn } from '@/ui/theme/classes';
import { DIAMETRO, lugarDaBolha } from './roda';

const CIRCULO = { width: DIAMETRO, height: DIAMETRO, boxShadow: '0 2px 8px rgba(0,0,0,0.25)' };

const ate = (y: number, duration: number) => withTiming(y, { duration, easing: Easing.inOut(Easing.sin) });

interface BolhaDaRodaProps {
  /** Its turn among `quantas`, which sets its place and delays its entry. */
  k: number;
  quantas: number;
  rotulo: string;
  comBorda?: boolean;
  onPress: () => void;
  children: ReactNode;
}

/** Pops in, bobs once and rests. */
export function BolhaDaRoda({ k, quantas, rotulo, comBorda, onPress, children }: BolhaDaRodaProps) {
  const reduzido = useReducedMotion();
  const escala = useSharedValue(reduzido ? 1 : 0);
  const desvio = useSharedValue(0);

  useEffect(() => {
    if (reduzido) return;
    escala.set(withDelay(45 * k, withSpring(1, { damping: 14, stiffness: 100, mass: 1 })));
    desvio.set(
      withDelay(180 + 110 * k, withSequence(ate(-3.5, 450), ate(3, 700), ate(-1.5, 500), ate(0, 350))),
    );
  }, [escala, desvio, k, reduzido]);

  const movimento = useAnimatedStyle(() => ({
    transform: [{ translateY: desvio.get() }, { scale: escala.get() }],
  }));

  return (
    <Animated.View style={[{ position: 'absolute', ...lugarDaBolha(k, quantas) }, movimento]}>
      <Pressable
        aria-label={rotulo}
        hitSlop={4}
        onPress={onPress}
        className={cn(
          'items-center justify-center rounded-full bg-surface',
          comBorda && 'border border-line',
        )}
        style={CIRCULO}
      >
        {children}
      </Pressable>
    </Animated.View>
  );
}
