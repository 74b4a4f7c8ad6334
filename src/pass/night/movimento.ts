import { Easing, withSequence, withTiming } from 'react-native-reanimated';

export const mola = (damping: number, stiffness: number) => ({ damping, stiffness, mass: 1 });

/** A timing that slows down towards its end. */
export const aTravar = (duration: number) => ({ duration, easing: Easing.out(Easing.cubic) });

/** Turns through each angle in turn. */
export function abanar(graus: number[], duration: number) {
  return withSequence(...graus.map((angulo) => withTiming(angulo, { duration })));
}
