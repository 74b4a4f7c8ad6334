import { useEffect, useState } from 'react';
import {
  Easing,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

const CURVE = Easing.bezier(0.25, 0.1, 0.25, 1);

interface Entrance {
  /** How far below its place the view starts, in points. */
  rise: number;
  duration: number;
  delay?: number;
  /** Show the view in place at once. */
  skip?: boolean;
}

/** An animated style that fades a view in and lifts it into place, once, with the options it mounted with. */
export function useEntrance(options: Entrance) {
  const [{ rise, duration, delay = 0, skip = false }] = useState(options);
  const still = useReducedMotion() || skip;
  const progress = useSharedValue(still ? 1 : 0);

  useEffect(() => {
    if (!still) progress.set(withDelay(delay, withTiming(1, { duration, easing: CURVE })));
  }, [still, delay, duration, progress]);

  return useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ translateY: rise * (1 - progress.get()) }],
  }));
}
