import lotus from '@assets/brand/lotus.png';
import wordmark from '@assets/brand/wordmark.png';
import { Image } from 'expo-image';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Defs, RadialGradient, Rect, Stop } from 'react-native-svg';
import { scheduleOnRN } from 'react-native-worklets';
import { AmbientGlow } from '@/ui/surfaces/AmbientGlow';
import { CAMADA, COR_DE_ABERTURA } from '../camadas';
import { hideNativeSplash } from './nativeSplash';
import { Petal, type PetalProps } from './Petal';

const PETALS: PetalProps[] = [
  { x: -70, size: 7, delay: 120, dur: 1500, drift: 14 },
  { x: -32, size: 5, delay: 420, dur: 1700, drift: -10 },
  { x: 10, size: 8, delay: 260, dur: 1400, drift: 8 },
  { x: 48, size: 6, delay: 540, dur: 1650, drift: -12 },
  { x: 78, size: 5, delay: 360, dur: 1550, drift: 10 },
];

const HOLD_MS = 3000;
const FADE_MS = 420;
const GLOW_SIZE = 320;
const SYMBOL = { width: 160, height: 89.72 };
const WORDMARK = { width: 170.17, height: 47.85 };

type Props = {
  /** The app is mounted behind the splash: the wait before the fade counts from here. */
  ready: boolean;
  onDone: () => void;
};

/** The branded opening. It only covers the app: touches and screen readers go straight through. */
export function AnimatedSplash({ ready, onDone }: Props) {
  const scene = useSharedValue(0);
  const word = useSharedValue(0);
  const glow = useSharedValue(0);
  const veil = useSharedValue(1);

  useEffect(() => {
    const easing = Easing.out(Easing.cubic);
    scene.set(withTiming(1, { duration: 600, easing }));
    word.set(withDelay(280, withTiming(1, { duration: 560, easing })));
    glow.set(withDelay(200, withTiming(1, { duration: 700 })));
  }, [scene, word, glow]);

  useEffect(() => {
    if (!ready) return;
    const fade = withTiming(0, { duration: FADE_MS, easing: Easing.in(Easing.ease) }, (finished) => {
      if (finished) scheduleOnRN(onDone);
    });
    veil.set(withDelay(HOLD_MS, fade));
  }, [ready, onDone, veil]);

  const sceneStyle = useAnimatedStyle(() => ({ opacity: scene.get() }));
  const wordStyle = useAnimatedStyle(() => ({ opacity: word.get() }));
  const glowStyle = useAnimatedStyle(() => ({ opacity: glow.get() * 0.9 }));
  const veilStyle = useAnimatedStyle(() => ({ opacity: veil.get() }));

  return (
    <Animated.View testID="splash" aria-hidden style={[StyleSheet.absoluteFill, styles.veil, veilStyle]}>
      <Animated.View style={[StyleSheet.absoluteFill, sceneStyle]}>
        <AmbientGlow variant="light" />
      </Animated.View>
      <Animated.View style={[styles.glow, glowStyle]}>
        <Svg width={GLOW_SIZE} height={GLOW_SIZE}>
          <Defs>
            <RadialGradient id="splash-glow" cx="50%" cy="50%" r="50%">
              <Stop offset={0} stopColor="#e8c98f" stopOpacity={0.42} />
              <Stop offset={0.55} stopColor="#c98f52" stopOpacity={0.16} />
              <Stop offset={1} stopColor="#c98f52" stopOpacity={0} />
            </RadialGradient>
          </Defs>
          <Rect width={GLOW_SIZE} height={GLOW_SIZE} fill="url(#splash-glow)" />
        </Svg>
      </Animated.View>
      {PETALS.map((petal) => (
        <Petal key={petal.x} {...petal} />
      ))}
      <View>
        <Image
          source={lotus}
          accessibilityLabel="Quorela"
          contentFit="contain"
          style={SYMBOL}
          onLoad={hideNativeSplash}
        />
        <Animated.View style={[styles.wordmark, wordStyle]}>
          <Image source={wordmark} accessibilityLabel="" contentFit="contain" style={WORDMARK} />
        </Animated.View>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  veil: {
    zIndex: CAMADA.splash,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COR_DE_ABERTURA,
    pointerEvents: 'none',
  },
  glow: { position: 'absolute' },
  // Out of the flow, so that the symbol stands exactly where the native splash drew it.
  wordmark: { position: 'absolute', top: SYMBOL.height, left: (SYMBOL.width - WORDMARK.width) / 2 },
});
