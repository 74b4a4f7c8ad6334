import { type SharedValue, useSharedValue } from 'react-native-reanimated';

/** A point of the globe on screen, for a view to follow: its position in points and its opacity. */
export type PontoPartilhado = Record<'x' | 'y' | 'a', SharedValue<number>>;

export function usePontoPartilhado(): PontoPartilhado {
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const a = useSharedValue(0);
  return { x, y, a };
}
