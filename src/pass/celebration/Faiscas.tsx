import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { alfa } from '@/ui/theme/color';
import { rajada, type TrajetoDaFaisca } from './rajada';

interface FaiscasProps {
  /** Each new value plays the burst again; 0 or an empty one draws nothing. */
  chave: number | string | null;
  quantas?: number;
  raio?: number;
  tamanho?: number;
}

const QUEDA = 28;

function Faisca({ x, y, diametro, cor, atraso }: TrajetoDaFaisca) {
  const voo = useSharedValue(0);

  useEffect(() => {
    voo.set(withDelay(atraso, withTiming(1, { duration: 1250, easing: Easing.out(Easing.quad) })));
  }, [atraso, voo]);

  const estilo = useAnimatedStyle(() => {
    const k = voo.get();
    return {
      opacity: interpolate(k, [0, 0.15, 1], [0, 1, 0]),
      transform: [{ translateX: x * k }, { translateY: y * k + QUEDA * k * k }, { scale: 1 - 0.5 * k }],
    };
  });

  const ponto = {
    position: 'absolute',
    width: diametro,
    height: diametro,
    borderRadius: diametro / 2,
    backgroundColor: cor,
    boxShadow: `0 0 6px ${alfa(cor, 0.9)}`,
  } as const;
  return <Animated.View style={[ponto, estilo]} />;
}

/** One burst of sparks from the centre of its parent. */
export function Faiscas({ chave, quantas = 16, raio = 110, tamanho = 8 }: FaiscasProps) {
  const reduzido = useReducedMotion();
  if (!chave || reduzido) return null;

  return (
    <View
      key={chave}
      testID="faiscas"
      className="pointer-events-none absolute inset-0 items-center justify-center"
    >
      {rajada(quantas, raio, tamanho).map((trajeto) => (
        <Faisca key={trajeto.id} {...trajeto} />
      ))}
    </View>
  );
}
