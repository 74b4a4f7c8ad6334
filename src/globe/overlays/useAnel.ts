import {
  cancelAnimation,
  ReduceMotion,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

export const LONGO_MS = 480;

/** A tap is over by then, so it never shows the ring. */
const ANEL_DEPOIS_MS = 110;

/** The ring that fills under a finger and closes as the long press fires. */
export function useAnel() {
  const anelX = useSharedValue(0);
  const anelY = useSharedValue(0);
  const anelK = useSharedValue(0);

  function apagar() {
    cancelAnimation(anelK);
    anelK.set(0);
  }

  function comecar(x: number, y: number) {
    apagar();
    anelX.set(x);
    anelY.set(y);
    // It measures time, so reduced motion must not skip it to the end.
    const encher = withTiming(1, { duration: LONGO_MS - ANEL_DEPOIS_MS, reduceMotion: ReduceMotion.Never });
    anelK.set(withDelay(ANEL_DEPOIS_MS, encher, ReduceMotion.Never));
  }

  return { anelX, anelY, anelK, comecar, apagar };
}

export type EstadoDoAnel = ReturnType<typeof useAnel>;
