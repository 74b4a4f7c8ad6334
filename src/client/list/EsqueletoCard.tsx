import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useEcraAtivo } from '@/ui/activity/useEcraAtivo';
import { Card } from '@/ui/Card';

const APAGADO = 0.55;
const ACESO = 0.95;
const MEIO_PULSO_MS = 850;

export function EsqueletoCard() {
  const semMovimento = useReducedMotion();
  const pulsa = useEcraAtivo() && !semMovimento;
  const opacidade = useSharedValue(APAGADO);
  const estilo = useAnimatedStyle(() => ({ opacity: opacidade.get() }));

  useEffect(() => {
    if (!pulsa) return;
    opacidade.set(withRepeat(withTiming(ACESO, { duration: MEIO_PULSO_MS }), -1, true));
    return () => opacidade.set(APAGADO);
  }, [pulsa, opacidade]);

  return (
    <Animated.View aria-hidden style={estilo}>
      <Card>
        <View className="h-32 rounded-xl bg-line" />
        <View className="h-4 w-3/5 rounded-full bg-line" />
        <View className="h-3 w-2/5 rounded-full bg-line" />
        <View className="h-3 w-4/5 rounded-full bg-line" />
      </Card>
    </Animated.View>
  );
}
