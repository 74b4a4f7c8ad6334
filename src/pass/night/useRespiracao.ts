import { useEffect } from 'react';
import {
  Easing,
  useReducedMotion,
  useSharedValue,
  withRepeat,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useEcraAtivo } from '@/ui/activity/useEcraAtivo';
import { mola } from './movimento';

/** Endless loops run only while someone can see them and wants motion. */
export function usePodeMexer(): boolean {
  const reduzido = useReducedMotion();
  return useEcraAtivo() && !reduzido;
}

/** A value that goes 0 → 1 → 0 without end, `duration` each way, and settles at 0 when it stops. */
export function useRespiracao(duration: number, ligada = true) {
  const respira = usePodeMexer() && ligada;
  const valor = useSharedValue(0);

  useEffect(() => {
    if (!respira) return;
    // A loop swings back to where it began, so it must not begin halfway through settling.
    valor.set(0);
    valor.set(withRepeat(withTiming(1, { duration, easing: Easing.inOut(Easing.sin) }), -1, true));
    return () => valor.set(withSpring(0, mola(14, 160)));
  }, [respira, duration, valor]);

  return valor;
}
