import { useEffect, useState } from 'react';
import { useSharedValue, withDelay, withSpring } from 'react-native-reanimated';

type Mola = { damping: number; stiffness?: number; mass?: number; delay?: number };

/** A value that springs from 0 to 1, once, with the options it mounted with. */
export function useMola(mola: Mola) {
  const [{ damping, stiffness = 100, mass = 1, delay = 0 }] = useState(mola);
  const entrada = useSharedValue(0);

  useEffect(() => {
    entrada.set(withDelay(delay, withSpring(1, { damping, stiffness, mass })));
  }, [entrada, damping, stiffness, mass, delay]);

  return entrada;
}
