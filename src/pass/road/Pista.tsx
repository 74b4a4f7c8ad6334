import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { aTravar } from '../night/movimento';

const MEIA_PILULA = 13;

/** The height of the track's fill, which runs to each new `alvo`. Null while the road is being measured. */
export function useEnchimento(alvo: number | null) {
  const reduzido = useReducedMotion();
  const altura = useSharedValue(0);

  useEffect(() => {
    if (alvo !== null) altura.set(reduzido ? alvo : withDelay(250, withTiming(alvo, aTravar(1300))));
  }, [alvo, reduzido, altura]);

  return altura;
}

export function Pista({ comprimento, enchimento }: { comprimento: number; enchimento: SharedValue<number> }) {
  const { primary } = useTheme().tokens;
  // A full-length fill slid down into the clip, so that no frame needs a layout.
  const estilo = useAnimatedStyle(() => ({ transform: [{ translateY: enchimento.get() - comprimento }] }));

  return (
    <View
      className="pointer-events-none absolute top-0 w-2 self-center overflow-hidden rounded-full bg-line"
      style={{ height: comprimento }}
    >
      <Animated.View style={[{ height: comprimento, backgroundColor: primary }, estilo]} />
    </View>
  );
}

/** Rides on the end of the fill. */
export function PilulaDoNivel({ numero, enchimento }: { numero: number; enchimento: SharedValue<number> }) {
  const estilo = useAnimatedStyle(() => ({ transform: [{ translateY: enchimento.get() - MEIA_PILULA }] }));

  return (
    <View aria-hidden className="pointer-events-none absolute top-0 self-center">
      <Animated.View style={estilo}>
        <View className="h-6.5 w-13 items-center justify-center rounded-full border-2 border-surface bg-primary">
          <Text allowFontScaling={false} className="font-bold text-on-primary text-xs">
            {numero}
          </Text>
        </View>
      </Animated.View>
    </View>
  );
}
