import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { Text } from '@/ui/Text';

const LARGURA = 132;
const ENTRADA_MS = 160;
const VISIVEL_MS = 3000;
const SAIDA_MS = 260;

type Props = { texto: string; children: (mostrar: () => void) => ReactNode };

/** A tooltip above a control, which calls `mostrar` on its long press. */
export function DicaDoBotao({ texto, children }: Props) {
  // Zero while hidden; each further press starts the wait again.
  const [toques, setToques] = useState(0);
  const presenca = useSharedValue(0);
  const estilo = useAnimatedStyle(() => ({
    opacity: presenca.get(),
    transform: [{ translateY: 4 * (1 - presenca.get()) }],
  }));

  useEffect(() => {
    if (toques === 0) return;
    presenca.set(withTiming(1, { duration: ENTRADA_MS }));
    const apagar = setTimeout(() => presenca.set(withTiming(0, { duration: SAIDA_MS })), VISIVEL_MS);
    const retirar = setTimeout(() => setToques(0), VISIVEL_MS + SAIDA_MS);
    return () => {
      clearTimeout(apagar);
      clearTimeout(retirar);
      cancelAnimation(presenca);
    };
  }, [toques, presenca]);

  return (
    <View className="z-20 items-center">
      {children(() => setToques((antes) => antes + 1))}
      {toques > 0 && (
        <Animated.View
          style={[{ position: 'absolute', bottom: '100%', width: LARGURA, pointerEvents: 'none' }, estilo]}
        >
          <View className="mb-1.5 rounded-lg bg-ink px-2 py-1.5">
            <Text numberOfLines={2} className="text-center text-2xs text-surface leading-3.5">
              {texto}
            </Text>
          </View>
        </Animated.View>
      )}
    </View>
  );
}
