import { useEffect } from 'react';
import { useReducedMotion, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { useAmbiente } from '@/ui/activity/useAmbiente';

/** Swings from 0 to 1 and back, `duration` each way, while decorative motion is allowed; otherwise 0. */
export function usePulso(duration: number) {
  const reduzido = useReducedMotion();
  const pulsa = useAmbiente() && !reduzido;
  const pulso = useSharedValue(0);

  useEffect(() => {
    if (!pulsa) return;
    pulso.set(withRepeat(withTiming(1, { duration }), -1, true));
    return () => pulso.set(0);
  }, [pulsa, duration, pulso]);

  return pulso;
}
