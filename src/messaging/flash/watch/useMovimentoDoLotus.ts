import { useEffect } from 'react';
import {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useEcraAtivo } from '@/ui/activity/useEcraAtivo';

const FOLEGO = { duration: 1800, easing: Easing.inOut(Easing.ease) };

/** The halo and the breathing of a lotus that is on, and the ring that `irromper` sends out. */
export function useMovimentoDoLotus(ligada: boolean) {
  const ativo = useEcraAtivo();
  const halo = useSharedValue(0);
  const escala = useSharedValue(1);
  const burst = useSharedValue(0);

  useEffect(() => {
    if (!ativo) return;
    halo.set(withTiming(ligada ? 1 : 0, { duration: 400 }));
    escala.set(
      ligada
        ? withRepeat(withSequence(withTiming(1.05, FOLEGO), withTiming(1, FOLEGO)), -1)
        : withTiming(1, { duration: 300 }),
    );
    return () => cancelAnimation(escala);
  }, [ativo, ligada, halo, escala]);

  const estiloDoHalo = useAnimatedStyle(() => ({ opacity: halo.get() * 0.8 }));
  const estiloDaFlor = useAnimatedStyle(() => ({ transform: [{ scale: ligada ? escala.get() : 1 }] }));
  const estiloDoAnel = useAnimatedStyle(() => ({
    opacity: burst.get(),
    transform: [{ scale: 1 + (1 - burst.get()) * 1.6 }],
  }));

  function irromper() {
    burst.set(0.9);
    burst.set(withTiming(0, { duration: 700, easing: Easing.out(Easing.ease) }));
  }

  return { estiloDoHalo, estiloDaFlor, estiloDoAnel, irromper };
}
