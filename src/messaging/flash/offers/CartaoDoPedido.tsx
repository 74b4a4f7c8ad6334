import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useLiquido } from '@/marketplace/money/useLiquido';
import { NotaDoCliente } from '@/marketplace/NotaDoCliente';
import { fimDoPedidoMs, minutosQueFaltam, minutosQuePassaram } from '@/rules/flash/timing';
import { eur } from '@/rules/money/eur';
import { deslocacaoDoPedido } from '@/rules/money/prices';
import { Button } from '@/ui/Button';
import { Cracha } from '@/ui/badges/Cracha';
import { Card } from '@/ui/Card';
import { Text } from '@/ui/Text';
import { TextLink } from '@/ui/TextLink';
import { cn } from '@/ui/theme/classes';
import { Ganho } from '../Ganho';
import { linhaDoServico } from '../linhaDoServico';
import type { FlashRequestSentinela } from '../records';
import type { PedidoEscolhido } from './lista';

interface CartaoDoPedidoProps {
  pedido: FlashRequestSentinela;
  /** Null when the therapist does not offer that service for that long. */
  preco: number | null;
  deslocacaoDoPerfil: number;
  agora: number;
  /** Whether the request is in the latest load. */
  disponivel: boolean;
  onAceitar: (pedido: PedidoEscolhido) => void;
}

export function CartaoDoPedido({
  pedido,
  preco,
  deslocacaoDoPerfil,
  agora,
  disponivel,
  onAceitar,
}: CartaoDoPedidoProps) {
  const t = useTranslations('massagistaRelampago');
  const { locale } = useLocaleControl();
  const { location: local, zone: zona, note } = pedido;
  const deslocacao = preco === null ? 0 : deslocacaoDoPedido(preco, deslocacaoDoPerfil, local);
  const liquido = useLiquido({ preco: preco ?? 0, deslocacao, local });

  const fim = fimDoPedidoMs(pedido.created_at);
  const emAberto = disponivel && agora < fim;
  const aceitavel = emAberto && preco !== null;
  const soParaMim =
    aceitavel && pedido.sou_preferido && pedido.prefer_until
      ? minutosQueFaltam(Date.parse(pedido.prefer_until), agora)
      : 0;

  const servico = linhaDoServico(pedido, locale);
  const idade = t('criadoHa', { min: minutosQuePassaram(Date.parse(pedido.created_at), agora) });
  const prazo = t('expiraEm', { min: minutosQueFaltam(fim, agora) });

  return (
    <Card destacado={soParaMim > 0}>
      {preco === null ? (
        <TextLink label={t('semServico')} href="/massagista" />
      ) : (
        <Ganho preco={preco} deslocacao={deslocacao} local={local} />
      )}
      <View className="gap-1 border-line border-t pt-3">
        <View className="flex-row flex-wrap items-center gap-2">
          <Text className="shrink font-semibold text-base">{servico}</Text>
          {pedido.sou_preferido && <Cracha tom="premium">{t('preferido')}</Cracha>}
        </View>
        {soParaMim > 0 && (
          <Text className="font-medium text-bronze-ink text-sm">{t('exclusivo', { min: soParaMim })}</Text>
        )}
        <Text className="text-sm">{`${zona} · ${t(`loc.${local}`)}`}</Text>
        <Text className={cn('text-caption', emAberto || preco === null ? 'text-muted' : 'text-danger')}>
          {emAberto ? `${idade} · ${prazo}` : t(disponivel ? 'expirou' : 'indisponivel')}
        </Text>
      </View>
      {note ? <NotaDoCliente nota={note} /> : null}
      {aceitavel && (
        <Button
          calmo
          label={t('aceitar')}
          rotulo={t('rotuloAceitar', { servico, zona, valor: eur(liquido) })}
          onPress={() => onAceitar({ ...pedido, preco, deslocacao })}
        />
      )}
    </Card>
  );
}
