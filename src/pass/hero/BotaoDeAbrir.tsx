/*
 * Shows the button that opens waiting rewards, gently pulsing to draw the eye. While a reward is
 * being opened it is disabled and swaps the chest for a spinner, so a second press does nothing.
 */
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { Carregando } from '@/ui/data/Carregando';
import { NOITE } from '../appearance/noite';
import { ARTE } from '../art/arte';
import { Figura } from '../art/Figura';
import { BotaoBranco } from '../night/BotaoBranco';
import { useRespiracao } from '../night/useRespiracao';

interface BotaoDeAbrirProps {
  rotulo: string;
  aAbrir: boolean;
  aoAbrir: () => void;
}

export function BotaoDeAbrir({ rotulo, aAbrir, aoAbrir }: BotaoDeAbrirProps) {
  // The pulse is asked for only while the button can be pressed.
  const folego = useRespiracao(1100, !aAbrir);
  // A folego of 0 leaves the size alone, and 1 enlarges it by 3.5%.
  const estilo = useAnimatedStyle(() => ({ transform: [{ scale: 1 + 0.035 * folego.get() }] }));

  return (
    <Animated.View style={[{ marginTop: 16 }, estilo]}>
      <BotaoBranco
        rotulo={rotulo}
        disabled={aAbrir}
        onPress={aoAbrir}
        icone={
          aAbrir ? (
            <Carregando size="small" color={NOITE.b} />
          ) : (
            <Figura arte={ARTE.bauFechado} tamanho={30} />
          )
        }
      />
    </Animated.View>
  );
}
