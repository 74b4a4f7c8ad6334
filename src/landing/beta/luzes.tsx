/*
 * Draws the two looping light effects of the beta card: a dot that sends out a wave, and a pair of
 * coloured rings behind the store badge. In both, one looping shared value drives the animated
 * styles, so the motion needs no React render per frame.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle } from 'react-native-reanimated';
import Svg, { Defs, Ellipse, RadialGradient, Stop } from 'react-native-svg';
import { useLoop } from '@/ui/motion/useLoop';
import { useTheme } from '@/ui/theme/ThemeProvider';

const ALASTRAR = Easing.out(Easing.quad);

export function PontoAoVivo() {
  const { tokens } = useTheme();
  const q = useLoop(1800, { easing: ALASTRAR, reverse: false });
  // At q = 0 the wave has the dot's size and half opacity; at q = 1 it is 3.2 times as large and
  // fully transparent. The restart is therefore out of sight, and the loop needn't run backwards.
  const onda = useAnimatedStyle(() => ({
    opacity: 0.5 * (1 - q.get()),
    transform: [{ scale: 1 + 2.2 * q.get() }],
  }));

  return (
    <View className="size-1.75 rounded-full bg-danger">
      <Animated.View
        style={[StyleSheet.absoluteFill, { borderRadius: 4, backgroundColor: tokens.danger }, onda]}
      />
    </View>
  );
}

/** Two rings of light around the parent, fading into each other. */
export function Halos() {
  const { tokens } = useTheme();
  const p = useLoop(2400);
  // The two opacities add up to 0.8 at any p: at 0.25 teal has 0.6 and bronze 0.2. Keep the
  // factors equal, or the total light will pulse.
  const teal = useAnimatedStyle(() => ({ opacity: 0.8 * (1 - p.get()) }));
  const bronze = useAnimatedStyle(() => ({ opacity: 0.8 * p.get() }));

  return (
    <View aria-hidden className="pointer-events-none absolute -inset-x-5 -inset-y-4.5">
      <Animated.View style={[StyleSheet.absoluteFill, teal]}>
        <Halo cor={tokens.primaryGlow} id="teal" />
      </Animated.View>
      <Animated.View style={[StyleSheet.absoluteFill, bronze]}>
        <Halo cor={tokens.bronze} id="bronze" />
      </Animated.View>
    </View>
  );
}

function Halo({ cor, id }: { cor: string; id: string }) {
  // In a browser SVG ids are shared by the whole page, so the two colours need different ones;
  // with the same id both ellipses could take the first gradient.
  const gradiente = `halo-play-${id}`;

  // Opacity rises from 0.2 at the centre to 0.85 at 62% of the radius and drops to 0 at the rim,
  // which makes a soft ring and leaves no hard edge.
  return (
    <Svg width="100%" height="100%">
      <Defs>
        <RadialGradient id={gradiente} cx="50%" cy="50%" r="50%">
          <Stop offset={0} stopColor={cor} stopOpacity={0.2} />
          <Stop offset={0.62} stopColor={cor} stopOpacity={0.85} />
          <Stop offset={1} stopColor={cor} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Ellipse cx="50%" cy="50%" rx="50%" ry="50%" fill={`url(#${gradiente})`} />
    </Svg>
  );
}
