/*
 * Shows a lotus just above the middle of the globe's box, breathing while the screen is active and
 * motion is not reduced. The outer view takes its opacity from the caller's `alfa` and the inner
 * one from the breathing, so the two multiply without disturbing each other.
 */
import lotus from '@assets/brand/lotus.png';
import { Image } from 'expo-image';
import { useEffect } from 'react';
import Animated, {
  cancelAnimation,
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useEcraAtivo } from '@/ui/activity/useEcraAtivo';
import { GLOBO } from '../globo';

const TAMANHO = { width: 128, height: 72 };
const CAIXA = {
  position: 'absolute',
  left: (GLOBO.W - TAMANHO.width) / 2,
  top: (GLOBO.H - TAMANHO.height) / 2 - 8,
  pointerEvents: 'none',
} as const;

const EM_REPOUSO = 0.5;

/** Eight seconds of breathing, after which it rests rather than keep the screen busy. */
function respirar() {
  // Rises from 0.5 to 1, swings nine times between 1 and 0, then returns to 0.5: 400 + 9 × 800 +
  // 400 = 8000 ms. The number of swings must stay odd, so that the last one ends at 0 and the
  // closing step continues upwards.
  return withSequence(
    withTiming(1, { duration: 400, easing: Easing.out(Easing.sin) }),
    withRepeat(withTiming(0, { duration: 800, easing: Easing.inOut(Easing.sin) }), 9, true),
    withTiming(EM_REPOUSO, { duration: 400, easing: Easing.in(Easing.sin) }),
  );
}

/** The brand's symbol, holding the place where the globe is about to appear. */
export function LotusDoGlobo({ alfa }: { alfa: SharedValue<number> }) {
  const ativo = useEcraAtivo();
  const reduzido = useReducedMotion();
  const k = useSharedValue(EM_REPOUSO);

  useEffect(() => {
    k.set(ativo && !reduzido ? respirar() : EM_REPOUSO);
    return () => cancelAnimation(k);
  }, [k, ativo, reduzido]);

  const presenca = useAnimatedStyle(() => ({ opacity: alfa.get() }));
  const pulso = useAnimatedStyle(() => {
    // Turns 0..1 into -1..1. At rest `s` is 0, giving opacity 0.82 and scale 1; the extremes are 1
    // with 1.035, and 0.64 with 0.965.
    const s = 2 * k.get() - 1;
    return { opacity: 0.82 + 0.18 * s, transform: [{ scale: 1 + 0.035 * s }] };
  });

  return (
    <Animated.View aria-hidden style={[CAIXA, presenca]}>
      <Animated.View style={pulso}>
        <Image source={lotus} alt="" style={TAMANHO} contentFit="contain" accessibilityIgnoresInvertColors />
      </Animated.View>
    </Animated.View>
  );
}
