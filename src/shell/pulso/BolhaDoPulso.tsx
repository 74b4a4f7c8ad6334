import { router, usePathname } from 'expo-router';
import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useAoSair } from '@/core/auth/useAoSair';
import { subscribeToBroadcast } from '@/core/backend/broadcast';
import { useBolhaDoPulso } from '@/core/pulso/BolhaDoPulsoProvider';
import { EVENTO_DE_MENSAGEM, topicoDaSala } from '@/rules/community/salas';
import { BolhaFlutuante } from './BolhaFlutuante';
import { MARGEM, TAMANHO } from './encosto';

const ALTURA_INICIAL = 0.62;

/** A minimised chat room. It stays mounted while hidden, so it keeps counting and remembers its place. */
export function BolhaDoPulso() {
  const { canal, naoLidas, fechar, contarUma } = useBolhaDoPulso();
  const path = usePathname();
  const { width, height } = useWindowDimensions();
  const x = useSharedValue(width - TAMANHO - MARGEM);
  const y = useSharedValue(height * ALTURA_INICIAL);
  useAoSair(fechar);

  useEffect(() => {
    if (canal) return subscribeToBroadcast(topicoDaSala(canal), EVENTO_DE_MENSAGEM, contarUma);
  }, [canal, contarUma]);

  if (!canal || path.startsWith('/comunidade') || path.startsWith('/falar')) return null;

  const voltarASala = () => router.push(`/falar?sala=${encodeURIComponent(canal)}`);

  return (
    <BolhaFlutuante
      canal={canal}
      naoLidas={naoLidas}
      posicao={{ x, y }}
      aoAbrir={voltarASala}
      aoFechar={fechar}
    />
  );
}
