import { View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from 'react-native-reanimated';
import { Avatar } from '@/ui/Avatar';
import { Pressable } from '@/ui/Pressable';
import { softShadow } from '@/ui/surfaces/softShadow';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { ORBITA } from './geometria';
import type { Rosto } from './rostos';

interface BolhaDaOrbitaProps {
  rosto: Rosto;
  /** Where it rests, in degrees; `volta` adds to it. */
  angulo: number;
  raio: number;
  volta: SharedValue<number>;
  escolhida: boolean;
  dica?: string;
  onPress: () => void;
}

export function BolhaDaOrbita({ rosto, angulo, raio, volta, escolhida, dica, onPress }: BolhaDaOrbitaProps) {
  const { name } = useTheme();
  const escala = useDerivedValue(() => withTiming(escolhida ? 1.1 : 1, { duration: 150 }));
  const lugar = useAnimatedStyle(() => {
    const radianos = ((angulo + volta.get()) * Math.PI) / 180;
    return {
      transform: [
        { translateX: raio * Math.cos(radianos) },
        { translateY: raio * Math.sin(radianos) },
        { scale: escala.get() },
      ],
    };
  });

  return (
    <Animated.View style={[{ position: 'absolute' }, lugar]}>
      <Pressable
        aria-label={rosto.nome}
        aria-selected={escolhida}
        accessibilityHint={dica}
        hitSlop={6}
        onPress={onPress}
        className="rounded-full bg-surface"
        style={softShadow(name === 'dark')}
      >
        <Avatar url={rosto.foto} name={rosto.nome} size={ORBITA.bolha} />
        <View
          className={cn(
            'pointer-events-none absolute rounded-full',
            escolhida ? '-inset-0.5 border-2 border-primary' : '-inset-px border border-line',
          )}
        />
      </Pressable>
    </Animated.View>
  );
}
