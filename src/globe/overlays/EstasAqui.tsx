/*
 * Draws a lotus pin that follows a point given as shared values, with a wave that spreads from
 * that point. Position and opacity are read inside an animated style, so the pin moves without
 * React rendering again. A single progress value, `k`, drives the wave and rests at 1, where the
 * wave is invisible.
 */
import lotus from '@assets/brand/lotus.png';
import { Image } from 'expo-image';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { useEcraAtivo } from '@/ui/activity/useEcraAtivo';
import { useTheme } from '@/ui/theme/ThemeProvider';
import type { PontoPartilhado } from './usePontoPartilhado';

const PULSO_MS = 1400;
const PULSOS = 3;

/** The pin over the user's position. It pulses once for each new `chave`. */
export function EstasAqui({ x, y, a, chave }: PontoPartilhado & { chave: string }) {
  const { primary, surface } = useTheme().tokens;
  const ativo = useEcraAtivo();
  const reduzido = useReducedMotion();
  const k = useSharedValue(1);
  const pulsada = useRef<string>(null);

  useEffect(() => {
    // A key is recorded only when its pulse starts. One that arrives while the screen is inactive
    // therefore pulses later, and one already shown does not pulse again when the screen returns.
    if (!ativo || reduzido || pulsada.current === chave) return;
    pulsada.current = chave;
    k.set(0);
    // The repeats do not reverse, so each starts again from 0 and the last ends at 1, after 3 ×
    // 1400 = 4200 ms.
    k.set(withRepeat(withTiming(1, { duration: PULSO_MS, easing: Easing.linear }), PULSOS));
    return () => {
      // An interrupted pulse would leave a half-grown wave on screen, so `k` goes back to rest.
      cancelAnimation(k);
      k.set(1);
    };
  }, [k, chave, ativo, reduzido]);

  const noPonto = useAnimatedStyle(() => ({
    opacity: a.get(),
    transform: [{ translateX: x.get() }, { translateY: y.get() }],
  }));
  // At `k` = 0 the wave has a radius of 8 and an opacity of 0.3; at 1 it has its full radius of 28
  // and has faded out.
  const onda = useAnimatedStyle(() => ({
    opacity: 0.3 * (1 - k.get()),
    transform: [{ scale: (8 + 20 * k.get()) / 28 }],
  }));

  return (
    <Animated.View aria-hidden style={[styles.caixa, noPonto]}>
      <Animated.View style={[styles.onda, { backgroundColor: primary }, onda]} />
      <View style={[styles.cabeca, { backgroundColor: surface }]}>
        <Image source={lotus} alt="" style={styles.simbolo} contentFit="contain" />
      </View>
      <Svg width={12} height={7} style={styles.bico}>
        <Path d="M0 0H12L6 7Z" fill={surface} />
      </Svg>
    </Animated.View>
  );
}

/**
 * The wave's centre lies 28 across and 44 + 28 = 72 down, hence the box's offsets of -28 and -72.
 * Change them together.
 */
const styles = StyleSheet.create({
  // Placed so that the centre of the wave is the point on the globe.
  caixa: { position: 'absolute', left: -28, top: -72, width: 56, height: 100, pointerEvents: 'none' },
  onda: { position: 'absolute', left: 0, top: 44, width: 56, height: 56, borderRadius: 28 },
  cabeca: {
    position: 'absolute',
    left: 10,
    top: 24,
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 1.5px 3px rgba(0,0,0,0.18)',
  },
  simbolo: { width: 27, height: (27 * 60) / 107 },
  bico: { position: 'absolute', left: 22, top: 57 },
});
