import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import type { MessageKey } from '@/core/i18n/keys';
import { useTranslations } from '@/core/i18n/useTranslations';
import { TOM_DO_ESTADO } from '@/marketplace/tomDoEstado';
import { useLiveAnnouncement } from '@/platform/accessibility/screenReader';
import type { EstadoDaMarcacao } from '@/rules/bookings/estadoDaMarcacao';
import { horaLocal } from '@/rules/time/formats';
import { PilulaDoEstado } from '@/therapist/bookings/card/PilulaDoEstado';
import { Card } from '@/ui/Card';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { prazoDoPagamentoMs } from '../estadoDoRelampago';
import { Ganho } from '../Ganho';
import { linhaDoServico } from '../linhaDoServico';
import type { MarcacaoAceite, Situacao } from './situacao';

const RECADOS: Partial<Record<EstadoDaMarcacao, { chave: MessageKey<undefined>; borda: string }>> = {
  aguardaPagamento: { chave: 'massagistaRelampago.aceite.esperaPagamento', borda: 'border-primary/35' },
  paga: { chave: 'massagistaRelampago.aceite.pagoVais', borda: 'border-accent/35' },
  porConfirmar: { chave: 'massagistaRelampago.aceite.porConfirmar', borda: 'border-bronze/35' },
  emFila: { chave: 'massagistaMarcNativa.dinheiroACaminho', borda: 'border-accent/35' },
  expirou: { chave: 'massagistaRelampago.aceite.naoPagou', borda: 'border-line' },
  cancelada: { chave: 'massagistaRelampago.aceite.cancelada', borda: 'border-line' },
  recusada: { chave: 'massagistaRelampago.aceite.cancelada', borda: 'border-danger/35' },
};

function chaveDoRecado({ estado, noCliente, porComecar }: Situacao) {
  if (estado === 'paga' && !porComecar) return null;
  if (estado === 'paga' && !noCliente) return 'massagistaRelampago.aceite.pagoVem';
  return RECADOS[estado]?.chave;
}

export function CartaoDoResumo({ marcacao, situacao }: { marcacao: MarcacaoAceite; situacao: Situacao }) {
  const t = useTranslations();
  const { locale } = useLocaleControl();
  const { estado } = situacao;
  const { pilula, tinta } = TOM_DO_ESTADO[estado];
  const chave = chaveDoRecado(situacao);
  const recado = chave && t(chave, { hora: horaLocal(prazoDoPagamentoMs(marcacao.created_at), locale) });
  useLiveAnnouncement(recado);

  return (
    <Card>
      <View className="flex-row flex-wrap items-center justify-between gap-x-3 gap-y-1.5">
        <PilulaDoEstado estado={estado} />
        <Text className="text-muted text-xs">
          {t('massagistaRelampago.aceite.as', { hora: horaLocal(marcacao.created_at, locale) })}
        </Text>
      </View>
      {recado && (
        <View aria-live="polite" className={cn('rounded-xl border p-3', pilula, RECADOS[estado]?.borda)}>
          <Text className={cn('font-medium text-sm', tinta)}>{recado}</Text>
        </View>
      )}
      <View className="gap-0.5">
        <Text className="font-semibold text-base">{linhaDoServico(marcacao, locale)}</Text>
        {marcacao.location && (
          <Text className="text-muted text-sm">{t(`massagistaRelampago.loc.${marcacao.location}`)}</Text>
        )}
      </View>
      {situacao.viva && (
        <Ganho
          preco={marcacao.price_eur}
          deslocacao={marcacao.travel_fee_eur}
          local={marcacao.location}
          comissaoBps={marcacao.comissao_bps}
        />
      )}
    </Card>
  );
}
