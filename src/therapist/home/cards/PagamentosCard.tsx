/*
 * Draws the card that asks the therapist to connect payouts, with text and navigation supplied by
 * the caller. Two motions run in it: `useMola` brings the whole card in once, and a single
 * `useLoop` value drives both the halo behind the key and the nudge of the arrow, which keeps them
 * in step. The colours follow the theme, and the arrow follows the reading direction.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, useReducedMotion } from 'react-native-reanimated';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { Icon } from '@/ui/icons/Icon';
import { circle, outline, path } from '@/ui/icons/icons';
import { useLoop } from '@/ui/motion/useLoop';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { alfa } from '@/ui/theme/color';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { useMola } from './useMola';

const CHAVE = outline(circle(7.5, 15.5, 4.5), path('M10.8 12.2 20 3M16.5 6.5l3 3M13.7 9.3l2.3 2.3'));
const SETA = outline(path('M4 12h16M14 6l6 6-6 6'));
const PULSO_MS = 2200;
/**
 * Distance the card rises as it enters.
 */
const SUBIDA = 25;
/**
 * The radius is half the side, which makes it a circle. It is absolute so that it takes no room
 * beside the key.
 */
const HALO = { position: 'absolute', width: 44, height: 44, borderRadius: 22 } as const;

interface PagamentosCardProps {
  titulo: string;
  corpo?: string;
  cta: string;
  onPress: () => void;
  delay?: number;
}

/** The call to connect a payout account. */
export function PagamentosCard({ titulo, corpo, cta, onPress, delay = 0 }: PagamentosCardProps) {
  const { name, tokens } = useTheme();
  // Chooses the border and shadow strengths, and leaves out the light line along the top edge in
  // the dark theme.
  const escuro = name === 'dark';
  const pulso = useLoop(PULSO_MS);
  const entrada = useMola({ damping: 17, stiffness: 130, mass: 0.9, delay });
  // This spring overshoots 1 before it settles, so opacity is capped while the position is not. At
  // 0 the card is invisible and 25 low; at 0.6 it is 10 low; at 1.02 it sits 0.5 above its place,
  // which gives the bounce.
  const aEntrar = useAnimatedStyle(() => ({
    opacity: Math.min(1, entrada.get()),
    transform: [{ translateY: SUBIDA * (1 - entrada.get()) }],
  }));

  return (
    <Animated.View style={aEntrar}>
      <Pressable
        escala={0.985}
        onPress={onPress}
        className={cn(
          'flex-row gap-4 overflow-hidden rounded-panel border p-4',
          escuro ? 'border-bronze/30' : 'border-bronze/24',
        )}
        style={{ boxShadow: `0 6px 14px ${escuro ? alfa('#000000', 0.35) : alfa('#1c160c', 0.14)}` }}
      >
        <Bronze />
        {!escuro && <View className="absolute inset-x-3.5 top-0 h-px bg-white/55" />}
        <Chave color={tokens.bronzeInk} pulso={pulso} />
        <View className="flex-1 items-start gap-1">
          <Text className="font-display text-base text-bronze-ink">{titulo}</Text>
          {corpo ? <Text className="text-muted text-sm">{corpo}</Text> : null}
          <View className="mt-2 min-h-10 flex-row items-center gap-2 rounded-full bg-bronze px-4">
            <Text className="shrink font-semibold text-on-bronze text-sm">{cta}</Text>
            <Seta color={tokens.onBronze} pulso={pulso} />
          </View>
        </View>
      </Pressable>
    </Animated.View>
  );
}

/**
 * Fills its parent from corner to corner, so the parent needs `overflow-hidden` to keep the
 * rounded corners. Used for the card and again for the key's tile.
 */
function Bronze() {
  const { tokens } = useTheme();
  return (
    <LinearGradient
      colors={[tokens.bronzeTint, tokens.surface]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={StyleSheet.absoluteFill}
    />
  );
}

type GlifoProps = { color: string; pulso: SharedValue<number> };

function Chave({ color, pulso }: GlifoProps) {
  const { tokens } = useTheme();
  const reduzido = useReducedMotion();
  // With `pulso` at 0 the halo has opacity 0.2 and its own size; at 1 it has 0.5 and is 16%
  // larger, about 51 across.
  const halo = useAnimatedStyle(() => ({
    opacity: 0.2 + 0.3 * pulso.get(),
    transform: [{ scale: 1 + 0.16 * pulso.get() }],
  }));

  // The halo comes first so that the tile covers its middle, and stays outside the tile, whose
  // `overflow-hidden` would clip it. Under reduced motion it is left out altogether, not just held
  // still.
  return (
    <View className="size-10 items-center justify-center">
      {!reduzido && <Animated.View style={[HALO, { backgroundColor: tokens.bronze }, halo]} />}
      <View className="size-10 items-center justify-center overflow-hidden rounded-tile border border-bronze/35">
        <Bronze />
        <Icon def={CHAVE} size={21} strokeWidth={1.7} color={color} />
      </View>
    </View>
  );
}

function Seta({ color, pulso }: GlifoProps) {
  const sentido = useLocaleControl().isRtl ? -1 : 1;
  // `scaleX` mirrors the arrow in right-to-left languages. The shift comes before it in the list,
  // so the mirroring doesn't turn it round and it needs the sign itself: at `pulso` 1 it is 3 to
  // the right, or 3 to the left when mirrored.
  const avanco = useAnimatedStyle(() => ({
    transform: [{ translateX: 3 * sentido * pulso.get() }, { scaleX: sentido }],
  }));

  return (
    <Animated.View style={avanco}>
      <Icon def={SETA} size={15} strokeWidth={2.1} color={color} />
    </Animated.View>
  );
}
