/*
 * Drives the chest with one boolean and a set of shared values. The first effect runs while it is
 * closed and ends by setting aberto; the second runs once it is open and plays the burst. With
 * reduced motion aberto starts true and the values start at rest, so only the success haptic
 * remains.
 */
import { useEffect, useState } from 'react';
import {
  useReducedMotion,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { hapticHeavy, hapticSuccess } from '@/platform/haptics';
import { depoisDe } from '@/ui/activity/depoisDe';
import { abanar, aTravar, mola } from '../night/movimento';

const ABRE_SOZINHO_MS = 820;
const SUCESSO_MS = 450;

export type Coreografia = ReturnType<typeof useBau>;

/** One showing of the chest: it pops up, shakes, and bursts open by itself or at `abrirJa`. */
export function useBau() {
  const reduzido = useReducedMotion();
  const [aberto, setAberto] = useState(reduzido);
  const inicio = reduzido ? 1 : 0;
  const rotacao = useSharedValue(reduzido ? 0 : -30);
  const escala = useSharedValue(reduzido ? 1 : 0.4);
  const abanao = useSharedValue(0);
  const clarao = useSharedValue(0);
  const luz = useSharedValue(inicio);
  const subida = useSharedValue(inicio);
  const resto = useSharedValue(inicio);

  useEffect(() => {
    if (aberto) return;
    escala.set(withDelay(80, withSpring(1, mola(9, 140))));
    abanao.set(withDelay(300, abanar([-8, 8, -10, 10, -6, 0], 70)));
    // The returned cleanup cancels the timer on unmount and as soon as abrirJa opens the chest, so
    // the burst cannot play twice.
    return depoisDe(ABRE_SOZINHO_MS, () => setAberto(true));
  }, [aberto, escala, abanao]);

  useEffect(() => {
    if (!aberto) return;
    if (reduzido) return hapticSuccess();
    hapticHeavy();
    // A tap can land in mid-shake, and this replaces the running shake with a short return to
    // upright.
    abanao.set(withTiming(0, { duration: 80 }));
    escala.set(withSequence(withTiming(1.14, { duration: 130 }), withSpring(1, mola(7, 140))));
    clarao.set(withSequence(withTiming(1, { duration: 120 }), withTiming(0, { duration: 520 })));
    luz.set(withTiming(1, { duration: 300 }));
    rotacao.set(withTiming(12, aTravar(2400)));
    subida.set(withDelay(180, withSpring(1, mola(11, 120))));
    resto.set(withDelay(420, withTiming(1, aTravar(420))));
    // Follows the heavy impact by 450 ms, and is cancelled if the popup goes first.
    return depoisDe(SUCESSO_MS, hapticSuccess);
  }, [aberto, reduzido, abanao, escala, clarao, luz, rotacao, subida, resto]);

  return { aberto, abrirJa: () => setAberto(true), rotacao, escala, abanao, clarao, luz, subida, resto };
}
