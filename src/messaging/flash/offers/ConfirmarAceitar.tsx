import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useLiquido } from '@/marketplace/money/useLiquido';
import { FLASH_PAY_WINDOW_MINUTES } from '@/rules/bookings/windows';
import { eur } from '@/rules/money/eur';
import { seDesloca } from '@/rules/records/booking';
import { Button } from '@/ui/Button';
import { Caixa } from '@/ui/Caixa';
import { ErrorText } from '@/ui/form/ErrorText';
import { Sheet } from '@/ui/sheet/Sheet';
import { Text } from '@/ui/Text';
import { Ganho } from '../Ganho';
import { linhaDoServico } from '../linhaDoServico';
import type { PedidoEscolhido } from './lista';

interface ConfirmarAceitarProps {
  pedido: PedidoEscolhido;
  disponivel: boolean;
  aAceitar: boolean;
  onAceitar: () => unknown;
  onFechar: () => void;
}

export function ConfirmarAceitar({
  pedido,
  disponivel,
  aAceitar,
  onAceitar,
  onFechar,
}: ConfirmarAceitarProps) {
  const t = useTranslations('massagistaRelampago');
  const { locale } = useLocaleControl();
  const dinheiro = { preco: pedido.preco, deslocacao: pedido.deslocacao, local: pedido.location };
  const valor = eur(useLiquido(dinheiro));
  const servico = linhaDoServico(pedido, locale);
  const prazo = t('confirmar.prazoPagar', { min: FLASH_PAY_WINDOW_MINUTES });

  return (
    <Sheet visible title={t('confirmar.titulo')} maxHeight={0.88} dismissible={!aAceitar} onClose={onFechar}>
      <View className="gap-2">
        <Linha rotulo={t('confirmar.servico')} valor={servico} />
        <Linha rotulo={t('confirmar.quando')} valor={t('confirmar.agora')} />
        <Linha rotulo={t('confirmar.onde')} valor={`${pedido.zone} · ${t(`loc.${pedido.location}`)}`} />
      </View>
      <Caixa tom="fundo">
        <Ganho {...dinheiro} />
      </Caixa>
      <Text className="text-muted text-sm">
        {seDesloca(pedido.location) ? `${prazo} ${t('confirmar.moradaDepois')}` : prazo}
      </Text>
      <View className="gap-2">
        {disponivel ? (
          <Button
            tato="forte"
            label={t('confirmar.sim')}
            rotulo={t('confirmar.rotulo', { servico, zona: pedido.zone, valor })}
            loading={aAceitar}
            onPress={onAceitar}
          />
        ) : (
          <ErrorText>{t('indisponivel')}</ErrorText>
        )}
        <Button variant="ghost" label={t('confirmar.nao')} disabled={aAceitar} onPress={onFechar} />
      </View>
    </Sheet>
  );
}

function Linha({ rotulo, valor }: { rotulo: string; valor: string }) {
  return (
    <View className="flex-row gap-3">
      <Text className="min-w-20 text-muted text-sm">{rotulo}</Text>
      <Text className="flex-1 font-medium text-sm">{valor}</Text>
    </View>
  );
}
