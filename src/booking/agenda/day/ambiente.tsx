/*
 * Provides the quiet motion of the agenda: dots that breathe and a ring that spreads from today's
 * door. One hook owns the two looping values, and the drawing components only read them in
 * animated styles, so the motion needs no React renders.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useAmbiente } from '@/ui/activity/useAmbiente';
import { cn } from '@/ui/theme/classes';

/**
 * `withRepeat` runs without end for a negative count.
 */
const SEM_FIM = -1;

/** The two loops that every door shares. They stop where they are once the screen has settled. */
export function useCiclosDoAmbiente() {
  const respira = useSharedValue(0);
  const pulso = useSharedValue(0);
  const semMovimento = useReducedMotion();
  // The hook call stands on the left because it must run on every render; after `&&` it could be
  // skipped, which React does not allow.
  const aCorrer = useAmbiente() && !semMovimento;

  useEffect(() => {
    if (!aCorrer) return;
    // A loop starts from the current value. Resumed at 0.6 without this reset, the breathing would
    // swing only between 0.6 and 1.
    respira.set(0);
    pulso.set(0);
    // The last argument reverses every other run, so the value goes up and down without a jump.
    respira.set(
      withRepeat(withTiming(1, { duration: 2600, easing: Easing.inOut(Easing.sin) }), SEM_FIM, true),
    );
    // This one does jump from 1 back to 0, unseen, because the ring is transparent at both ends.
    pulso.set(withRepeat(withTiming(1, { duration: 2400, easing: Easing.out(Easing.quad) }), SEM_FIM));
    // Without this the endless loops would keep running after the screen settles or the agenda
    // unmounts.
    return () => {
      cancelAnimation(respira);
      cancelAnimation(pulso);
    };
  }, [aCorrer, respira, pulso]);

  return { respira, pulso };
}

export function PulsoDeHoje({ pulso, corAnel }: { pulso: SharedValue<number>; corAnel: string }) {
  // The ring reaches half opacity at 0.08 and vanishes at 0.62, grown to 1.38; the rest of the
  // cycle is a pause.
  const onda = useAnimatedStyle(() => ({
    opacity: interpolate(pulso.get(), [0, 0.08, 0.62], [0, 0.5, 0], 'clamp'),
    transform: [{ scale: interpolate(pulso.get(), [0, 0.62], [1, 1.38], 'clamp') }],
  }));
  return <Animated.View style={[styles.anel, { borderColor: corAnel }, onda]} />;
}

interface PontosProps {
  quantos: number;
  /** How many of them, from the first, are bronze. */
  bronze: number;
  /** Otherwise they are muted and still. */
  vivo: boolean;
  respira: SharedValue<number>;
}

export function PontosQueRespiram({ quantos, bronze, vivo, respira }: PontosProps) {
  // Living dots move between 0.55 and 1, for example 0.775 halfway; still ones stay at 1.
  const folego = useAnimatedStyle(() => ({ opacity: vivo ? 0.55 + 0.45 * respira.get() : 1 }));
  const cor = vivo ? 'bg-primary' : 'bg-muted';

  return (
    <Animated.View style={[styles.pontos, folego]}>
      {[...Array(quantos).keys()].map((ponto) => (
        <View key={ponto} className={cn('size-1 rounded-full', ponto < bronze ? 'bg-bronze' : cor)} />
      ))}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  anel: { position: 'absolute', inset: -3, borderRadius: 15, borderWidth: 2, pointerEvents: 'none' },
  pontos: { flexDirection: 'row', gap: 2.5 },
});
