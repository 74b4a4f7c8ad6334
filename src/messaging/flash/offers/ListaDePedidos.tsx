import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useLiveAnnouncement } from '@/platform/accessibility/screenReader';
import { Carregando } from '@/ui/data/Carregando';
import { EmptyHint } from '@/ui/data/EmptyHint';
import { ScreenError } from '@/ui/data/ScreenError';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { CartaoDoPedido } from './CartaoDoPedido';
import { chaveDoPreco, naCarga, type PedidoEscolhido } from './lista';
import type { usePedidosAbertos } from './usePedidosAbertos';

interface ListaDePedidosProps {
  pedidos: ReturnType<typeof usePedidosAbertos>;
  agora: number;
  onAceitar: (pedido: PedidoEscolhido) => void;
}

export function ListaDePedidos({ pedidos, agora, onAceitar }: ListaDePedidosProps) {
  const t = useTranslations('massagistaRelampago');
  const { carga, mostrados, novos } = pedidos;
  useLiveAnnouncement(novos > 0 ? t('novos', { count: novos }) : null);

  if (!carga) return pedidos.falhou ? <ScreenError onRetry={pedidos.recarregar} /> : <Carregando />;
  if (mostrados.length === 0)
    return <EmptyHint icon="relampago" title={t('empty.title')} body={t('empty.body')} />;

  return (
    <View className="gap-3">
      {/* Over the edge of the card above, so that its arrival pushes nothing down. */}
      <View aria-live="polite" className="absolute inset-x-0 bottom-full z-10 -mb-2 items-center">
        {novos > 0 && (
          <Pressable
            hitSlop={4}
            onPress={pedidos.mostrarNovos}
            className="min-h-9 justify-center rounded-full bg-primary px-4"
          >
            <Text className="font-semibold text-on-primary text-sm">{t('novos', { count: novos })}</Text>
          </Pressable>
        )}
      </View>
      {mostrados.map((pedido) => (
        <CartaoDoPedido
          key={pedido.id}
          pedido={pedido}
          preco={carga.precos[chaveDoPreco(pedido)] ?? null}
          deslocacaoDoPerfil={carga.travelFee}
          agora={agora}
          disponivel={naCarga(carga, pedido)}
          onAceitar={onAceitar}
        />
      ))}
    </View>
  );
}
