import { View } from 'react-native';
import { keyForCode } from '@/core/i18n/keys';
import { useTranslations } from '@/core/i18n/useTranslations';
import { comSinal, estadoDoAjuste, type MassagistaLedger } from '@/rules/money/ledger';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { comPontos } from '../textos';
import { ContestBox } from './ContestBox';

const SELOS = {
  anulada: { fundo: 'bg-accent-tint', tinta: 'text-accent-ink' },
  mantida: { fundo: 'bg-surface', tinta: 'text-muted' },
  emAnalise: { fundo: 'bg-gold-tint', tinta: 'text-ink' },
};

const RAZOES = {
  penalizacao_recusa: 'razao.penalizacaoRecusa',
  credito_cancelamento_cliente: 'razao.creditoCancelamento',
} as const;

interface LedgerRowProps {
  entry: MassagistaLedger;
  /** The booking it comes from, in words. */
  origem: string | null;
  onContested: () => void;
}

export function LedgerRow({ entry, origem, onContested }: LedgerRowProps) {
  const t = useTranslations('massagistaMarcacoes.ledger');
  const estado = estadoDoAjuste(entry);
  const penalizacao = entry.reason === 'penalizacao_recusa';
  const razao = keyForCode(RAZOES, entry.reason, '');

  return (
    <View className="gap-0.5 border-line border-t pt-2">
      <View className="flex-row items-start gap-2">
        <Text className={cn('flex-1 text-caption', estado === 'anulada' && 'text-muted line-through')}>
          {comPontos(comSinal(entry.amount_cents), razao ? t(razao) : entry.reason)}
        </Text>
        {penalizacao && estado !== 'aberto' && (
          <View className={cn('rounded-full px-2 py-0.5', SELOS[estado].fundo)}>
            <Text className={cn('font-semibold text-2xs', SELOS[estado].tinta)}>{t(`badge.${estado}`)}</Text>
          </View>
        )}
      </View>
      {origem ? <Text className="text-muted text-xs">{origem}</Text> : null}
      {penalizacao && estado === 'aberto' && <ContestBox id={entry.id} onDone={onContested} />}
    </View>
  );
}
