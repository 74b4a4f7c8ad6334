import { useEffect } from 'react';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

export type PetalProps = { x: number; size: number; delay: number; dur: number; drift: number };

const START_Y = 30;
const END_Y = -96;
const PEAK_OPACITY = 0.85;

/** A dot that rises once from under the logo, drifting sideways. */
export function Petal({ x, size, delay, dur, drift }: PetalProps) {
  const translateX = useSharedValue(x);
  const translateY = useSharedValue(START_Y);
  const opacity = useSharedValue(0);

  useEffect(() => {
    translateY.set(withDelay(delay, withTiming(END_Y, { duration: dur, easing: Easing.out(Easing.quad) })));
    translateX.set(withDelay(delay, withTiming(x + drift, { duration: dur })));
    opacity.set(
      withDelay(
        delay,
        withSequence(
          withTiming(PEAK_OPACITY, { duration: dur * 0.2 }),
          withTiming(PEAK_OPACITY, { duration: dur * 0.55 }),
          withTiming(0, { duration: dur * 0.25 }),
        ),
      ),
    );
  }, [x, delay, dur, drift, translateX, translateY, opacity]);

  const motion = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateX: translateX.get() }, { translateY: translateY.get() }],
  }));

  return (
    <Animated.View
      style={[
        {
          position: 'absolute',
          width: size,
          height: size,
          borderRadius: size / 2,
          backgroundColor: '#c99b76',
        },
        motion,
      ]}
    />
  );
}
