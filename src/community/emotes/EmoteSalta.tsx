import { useEffect } from 'react';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
} from 'react-native-reanimated';
import { EmoteSvg } from './EmoteSvg';
import type { Emote } from './emotes';

const SUBIR = { damping: 9, stiffness: 320, mass: 1 };
const ASSENTAR = { damping: 12, stiffness: 260, mass: 1 };

/** Bounces each time `activo` turns true. Springs follow the system's reduced-motion setting by themselves. */
export function EmoteSalta({ emote, size, activo }: { emote: Emote; size: number; activo: boolean }) {
  const escala = useSharedValue(1);
  const estilo = useAnimatedStyle(() => ({ transform: [{ scale: escala.get() }] }));

  useEffect(() => {
    if (activo) escala.set(withSequence(withSpring(1.32, SUBIR), withSpring(1, ASSENTAR)));
  }, [activo, escala]);

  return (
    <Animated.View style={estilo}>
      <EmoteSvg emote={emote} size={size} />
    </Animated.View>
  );
}
