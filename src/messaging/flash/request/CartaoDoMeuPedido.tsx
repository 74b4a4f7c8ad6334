import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Cracha } from '@/ui/badges/Cracha';
import { Card } from '@/ui/Card';
import { useBusy } from '@/ui/data/useBusy';
import { Pressable } from '@/ui/Pressable';
import { Row } from '@/ui/Row';
import { Text } from '@/ui/Text';
import { linhaDoServico } from '../linhaDoServico';
import { LinhaDoAceite } from './LinhaDoAceite';
import { estadoDoPedido, type PedidoDoCliente } from './pedidos';

const PILULAS = {
  open: { tom: 'premium', chave: 'statusOpen' },
  matched: { tom: 'feito', chave: 'statusMatched' },
  cancelled: { tom: 'neutro', chave: 'statusCancelled' },
  expired: { tom: 'neutro', chave: 'statusExpired' },
} as const;

interface CartaoDoMeuPedidoProps {
  pedido: PedidoDoCliente;
  agora: number;
  aoCancelar: () => Promise<void>;
}

export function CartaoDoMeuPedido({ pedido, agora, aoCancelar }: CartaoDoMeuPedidoProps) {
  const t = useTranslations('clienteExtra');
  const { locale } = useLocaleControl();
  const [aCancelar, run] = useBusy();
  const estado = estadoDoPedido(pedido, agora);
  const { tom, chave } = PILULAS[estado] ?? PILULAS.expired;

  return (
    <Card respiro="justo">
      <Row className="items-start">
        <View className="shrink grow gap-0.5">
          <Text className="font-semibold text-body">{linhaDoServico(pedido, locale)}</Text>
          <Text className="text-muted text-sm">{`${pedido.zone} · ${t(`loc.${pedido.location}`)}`}</Text>
        </View>
        <Cracha tom={tom}>{t(`flash.${chave}`)}</Cracha>
      </Row>
      {estado === 'open' && (
        <Row>
          <Text className="shrink grow text-muted text-sm">{t('flash.cardWaiting')}</Text>
          <Pressable disabled={aCancelar} onPress={() => run(aoCancelar)} className="min-h-11 justify-center">
            <Text className="font-semibold text-danger text-sm">{t('flash.cardCancel')}</Text>
          </Pressable>
        </Row>
      )}
      {estado === 'matched' && <LinhaDoAceite marcacao={pedido.marcacao} agoraMs={agora} />}
      {estado === 'expired' && <Text className="text-muted text-sm">{t('flash.cardExpired')}</Text>}
    </Card>
  );
}
