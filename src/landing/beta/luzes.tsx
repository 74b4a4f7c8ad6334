import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  type EasingFunction,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Defs, Ellipse, RadialGradient, Stop } from 'react-native-svg';
import { useAmbiente } from '@/ui/activity/useAmbiente';
import { useTheme } from '@/ui/theme/ThemeProvider';

const RESPIRAR = Easing.inOut(Easing.quad);
const ALASTRAR = Easing.out(Easing.quad);

/** Loops between 0 and 1 during the screen's first seconds, and otherwise rests at 0. */
function useCiclo(duration: number, easing: EasingFunction, vaiEVem: boolean) {
  const ambiente = useAmbiente();
  const semMovimento = useReducedMotion();
  const progresso = useSharedValue(0);

  useEffect(() => {
    if (!ambiente || semMovimento) return;
    progresso.set(withRepeat(withTiming(1, { duration, easing }), -1, vaiEVem));
    return () => progresso.set(0);
  }, [ambiente, semMovimento, duration, easing, vaiEVem, progresso]);

  return progresso;
}

export function PontoAoVivo() {
  const { tokens } = useTheme();
  const q = useCiclo(1800, ALASTRAR, false);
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
  const p = useCiclo(2400, RESPIRAR, true);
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
  const gradiente = `halo-play-${id}`;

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
