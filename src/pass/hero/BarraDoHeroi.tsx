/*
 * Draws the progress bar of the hero card, with its text on top and an optional coin at the end.
 * useMovimentoDaBarra turns pct into two animated styles, one for the width of the fill and one
 * for the coin's turn, and BarraDoHeroi only places them. The drawn width has a minimum, while
 * screen readers are given pct as it came.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { cn } from '@/ui/theme/classes';
import { alfa } from '@/ui/theme/color';
import { BARRA, NOITE } from '../appearance/noite';
import { ARTE } from '../art/arte';
import { Figura } from '../art/Figura';
import { aTravar } from '../night/movimento';
import { TextoNaNoite } from '../night/textos';

export interface BarraDoHeroiProps {
  texto: string;
  pct: number;
  /** Whether the points coin sits at the end. */
  moeda: boolean;
  aria: string;
}

/** So that the bar never looks empty at the start of a level. */
const PCT_MINIMA = 7;

function useMovimentoDaBarra(pct: number) {
  const reduzido = useReducedMotion();
  // With reduced motion the bar is full to its target from the first frame; otherwise it grows
  // from 0.
  const largura = useSharedValue(reduzido ? Math.max(pct, PCT_MINIMA) : 0);
  const volta = useSharedValue(0);

  useEffect(() => {
    // A pct of 0 or 3 is drawn as 7, and 50 stays 50.
    const alvo = Math.max(pct, PCT_MINIMA);
    if (reduzido) return largura.set(alvo);
    // When pct changes later, the fill moves on from its present width and does not restart at 0.
    largura.set(withDelay(200, withTiming(alvo, aTravar(1100))));
    const rodar = withTiming(1, { duration: 600, easing: Easing.out(Easing.back(2)) });
    // The fill starts at 200 ms and is given 1100, so the coin starts turning at 1150, just before
    // the fill arrives at 1300. Afterwards volta drops back to 0 in 1 ms; 360 and 0 degrees look
    // alike, so nobody sees it, and the next change can turn the coin again.
    volta.set(withDelay(1150, withSequence(rodar, withTiming(0, { duration: 1 }))));
  }, [pct, reduzido, largura, volta]);

  const enchimento = useAnimatedStyle(() => ({ width: `${largura.get()}%` as const }));
  // The sine makes the coin swell and shrink within one turn: scale 1 at volta 0, 1.25 at 0.5 and
  // 1 again at 1.
  const giro = useAnimatedStyle(() => ({
    transform: [{ rotate: `${volta.get() * 360}deg` }, { scale: 1 + 0.25 * Math.sin(volta.get() * Math.PI) }],
  }));
  return { enchimento, giro };
}

export function BarraDoHeroi({ texto, pct, moeda, aria }: BarraDoHeroiProps) {
  const { enchimento, giro } = useMovimentoDaBarra(pct);

  return (
    <View
      accessible
      role="progressbar"
      aria-label={aria}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={pct}
      className="mt-4.5 h-8.5 justify-center"
    >
      <View
        className={cn('h-6 overflow-hidden rounded-xl border border-white/16 bg-white/12', moeda && 'me-4')}
      >
        <Animated.View style={[{ height: '100%' }, enchimento]}>
          <LinearGradient
            colors={[BARRA.de, BARRA.ate]}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={{ flex: 1, borderRadius: 12 }}
          />
          <View
            className="absolute inset-x-2 top-0.75 h-1.5 rounded-full"
            style={{ backgroundColor: BARRA.reflexo }}
          />
        </Animated.View>
        <View className="absolute inset-0 items-center justify-center">
          {/* The bar fills up behind the text, in a colour too light for it. */}
          <View className="rounded-full px-2" style={{ backgroundColor: alfa(NOITE.c, 0.72) }}>
            <TextoNaNoite maxFontSizeMultiplier={1.2} className="font-bold text-caption">
              {texto}
            </TextoNaNoite>
          </View>
        </View>
      </View>
      {moeda && (
        <View className="absolute -end-1.5">
          <Animated.View style={giro}>
            <Figura arte={ARTE.moeda} tamanho={38} />
          </Animated.View>
        </View>
      )}
    </View>
  );
}
