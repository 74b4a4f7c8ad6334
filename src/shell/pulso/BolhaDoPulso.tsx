import { router, usePathname } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAoSair } from '@/core/auth/useAoSair';
import { rereadOnBroadcast } from '@/core/backend/rereadOnBroadcast';
import { recover } from '@/core/failures';
import { useBolhaDoPulso } from '@/core/pulso/BolhaDoPulsoProvider';
import { EVENTO_DE_MENSAGEM, topicoDaSala } from '@/rules/community/salas';
import { lerMensagensPorSala } from '@/ui/pulso/api';
import { BolhaFlutuante } from './BolhaFlutuante';
import { encosto, MARGEM, TAMANHO } from './encosto';

const ALTURA_INICIAL = 0.62;

/** A minimised chat room. It stays mounted while hidden, so it keeps counting and remembers its place. */
export function BolhaDoPulso() {
  const { canal, naoLidas, fechar, contar } = useBolhaDoPulso();
  const path = usePathname();
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const x = useSharedValue(width - TAMANHO - MARGEM);
  const y = useSharedValue(height * ALTURA_INICIAL);
  useAoSair(fechar);

  const encostar = useEffectEvent((largura: number) => {
    const repouso = encosto(x.get(), y.get(), { width: largura, height, top, bottom });
    x.set(repouso.x);
    y.set(repouso.y);
  });

  // Turning the screen may have left it outside. A browser's keyboard changes the height alone.
  useEffect(() => encostar(width), [width]);

  useEffect(() => {
    if (!canal) return;
    let atual = true;
    let lidas: number | undefined;
    const reler = (novas: number) => {
      lerMensagensPorSala().then((salas) => {
        if (!atual) return;
        const total = salas[canal] ?? 0;
        lidas ??= total - novas;
        contar(total - lidas);
      }, recover('pulso'));
    };

    reler(0);
    // When the first read was lost, the event's own message is not one of those before it.
    const sair = rereadOnBroadcast(topicoDaSala(canal), EVENTO_DE_MENSAGEM, () => reler(1));
    return () => {
      atual = false;
      sair();
    };
  }, [canal, contar]);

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
