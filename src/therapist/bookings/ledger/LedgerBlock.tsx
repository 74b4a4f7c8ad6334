import { useState } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import type { ComInicio } from '@/rules/bookings/inicio';
import { comSinal, type MassagistaLedger } from '@/rules/money/ledger';
import type { BookingDetalhe } from '@/rules/records/booking';
import { Caixa } from '@/ui/Caixa';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { comPontos, SEM_NOME } from '../textos';
import { LedgerRow } from './LedgerRow';

interface LedgerBlockProps {
  entries: readonly MassagistaLedger[];
  netCents: number;
  onContested: () => void;
  /** Where each entry's origin is looked up. */
  marcacoes: readonly (ComInicio & Pick<BookingDetalhe, 'id' | 'cliente_nome'>)[];
  quando: (marcacao: ComInicio) => string;
}

/** The adjustments waiting for the next payout, folded under their net. */
export function LedgerBlock({ entries, netCents, onContested, marcacoes, quando }: LedgerBlockProps) {
  const t = useTranslations('massagistaMarcacoes.ledger');
  const { tokens } = useTheme();
  const [aberto, setAberto] = useState(false);

  function origemDe(entry: MassagistaLedger) {
    const m = marcacoes.find(({ id }) => id === entry.booking_id);
    return m ? comPontos(quando(m), m.cliente_nome ?? SEM_NOME) : null;
  }

  return (
    <Caixa tom="fundo" espaco="justo" respiro="justo">
      <Pressable
        aria-expanded={aberto}
        escala={0.99}
        onPress={() => setAberto(!aberto)}
        className="min-h-11 flex-row items-center gap-2"
      >
        <Text className="flex-1 font-medium text-sm">
          {t('titulo')}{' '}
          <Text className={cn('font-bold', netCents < 0 ? 'text-danger-ink' : 'text-accent-ink')}>
            {comSinal(netCents)}
          </Text>
        </Text>
        <View style={{ transform: [{ rotate: aberto ? '-90deg' : '90deg' }] }}>
          <Icon name="seta" size={16} color={tokens.muted} />
        </View>
      </Pressable>
      {aberto &&
        entries.map((entry) => (
          <LedgerRow key={entry.id} entry={entry} origem={origemDe(entry)} onContested={onContested} />
        ))}
    </Caixa>
  );
}
