import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useAmbiente } from '../activity/useAmbiente';

const OVERSHOOT = 80;
const SWEEP_MS = 1200;
const PAUSE_MS = 2800;
const LIGHT = ['#ffffff00', '#ffffff59', '#ffffff00'] as const;

/** A band of light that sweeps across its clipped parent, `width` wide, while the screen is fresh. */
export function Sheen({ width }: { width: number }) {
  const fresh = useAmbiente();
  const x = useSharedValue(-OVERSHOOT);

  useEffect(() => {
    if (!fresh) return;
    const sweep = withTiming(width + OVERSHOOT, { duration: SWEEP_MS, easing: Easing.inOut(Easing.ease) });
    const rewind = withDelay(PAUSE_MS, withTiming(-OVERSHOOT, { duration: 0 }));
    x.set(withRepeat(withSequence(sweep, rewind), -1));
    return () => x.set(-OVERSHOOT);
  }, [fresh, width, x]);

  const position = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }, { rotate: '18deg' }] }));

  return (
    // Never mirrored: a phone would start the band at the right edge, where it rests in full view.
    <View className="pointer-events-none absolute inset-0 [direction:ltr]">
      <Animated.View style={[styles.band, position]}>
        <LinearGradient
          colors={LIGHT}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  band: { position: 'absolute', top: -16, bottom: -16, left: 0, width: 56 },
});
