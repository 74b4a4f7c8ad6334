import { useEffect } from 'react';
import { Easing, useReducedMotion, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { useAmbiente } from '../activity/useAmbiente';

const BREATH = Easing.inOut(Easing.quad);

/**
 * Runs from 0 to 1 in `duration` and back, or starts over when it is not to `reverse`, for as long as decorative
 * motion is allowed. Otherwise it rests at 0.
 */
export function useLoop(duration: number, { easing = BREATH, reverse = true } = {}) {
  const reducedMotion = useReducedMotion();
  const running = useAmbiente() && !reducedMotion;
  const progress = useSharedValue(0);

  useEffect(() => {
    if (!running) return;
    progress.set(withRepeat(withTiming(1, { duration, easing }), -1, reverse));
    return () => progress.set(0);
  }, [running, duration, easing, reverse, progress]);

  return progress;
}
