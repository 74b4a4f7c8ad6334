import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useVisivelNoEcra } from '../scroll/useVisivelNoEcra';

/** Places are fractions of the layer, times are seconds, and `o` is the full opacity. */
const PETALS = [
  { left: 0.08, top: 0.72, size: 10, delay: 0, dur: 12, o: 0.5 },
  { left: 0.2, top: 0.86, size: 7, delay: 2.5, dur: 14, o: 0.4 },
  { left: 0.33, top: 0.62, size: 13, delay: 5, dur: 13, o: 0.45 },
  { left: 0.47, top: 0.8, size: 8, delay: 1.4, dur: 15, o: 0.5 },
  { left: 0.61, top: 0.67, size: 9, delay: 3.8, dur: 12, o: 0.42 },
  { left: 0.74, top: 0.83, size: 11, delay: 6.6, dur: 14, o: 0.45 },
  { left: 0.87, top: 0.58, size: 7, delay: 4.2, dur: 16, o: 0.4 },
  { left: 0.15, top: 0.52, size: 6, delay: 8, dur: 17, o: 0.34 },
  { left: 0.55, top: 0.49, size: 8, delay: 9.5, dur: 15, o: 0.38 },
];
const RISES = 2;

/** Cream petals that rise twice over their parent and then rest, unseen. */
export function HeroPetals() {
  const { visivel, alvo } = useVisivelNoEcra();

  return (
    <View ref={alvo} aria-hidden className="pointer-events-none absolute inset-0 z-5 overflow-hidden">
      {PETALS.map((petal) => (
        <Petal key={petal.left} petal={petal} visivel={visivel} />
      ))}
    </View>
  );
}

function Petal({ petal, visivel }: { petal: (typeof PETALS)[number]; visivel: boolean }) {
  const { left, top, size, delay, dur, o } = petal;
  const still = useReducedMotion();
  const progress = useSharedValue(0);

  useEffect(() => {
    if (!visivel || still || progress.get() === 1) return;
    const rise = withTiming(1, { duration: dur * 1000, easing: Easing.inOut(Easing.ease) });
    progress.set(withDelay(delay * 1000, withRepeat(rise, RISES)));
    return () => cancelAnimation(progress);
  }, [visivel, still, delay, dur, progress]);

  const drift = useAnimatedStyle(() => {
    const p = progress.get();
    return {
      opacity: interpolate(p, [0, 0.14, 0.86, 1], [0, o, o, 0]),
      transform: [{ translateY: 12 - 76 * p }, { translateX: 22 * p }, { rotate: `${50 * p}deg` }],
    };
  });

  return (
    <Animated.View
      style={[
        {
          position: 'absolute',
          left: `${left * 100}%`,
          top: `${top * 100}%`,
          width: size,
          height: size,
          borderTopLeftRadius: size * 0.56,
          borderTopRightRadius: size * 0.44,
          borderBottomRightRadius: size * 0.6,
          borderBottomLeftRadius: size * 0.4,
          backgroundColor: 'rgba(255,246,224,0.95)',
        },
        drift,
      ]}
    />
  );
}
