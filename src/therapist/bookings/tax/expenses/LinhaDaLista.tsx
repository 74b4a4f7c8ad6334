import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { formatEur } from '@/rules/money/eur';
import { IconButton } from '@/ui/IconButton';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { ymdPorExtenso } from '../datas';
import { type Expense, type LinhaDasDespesas, nomeDaDespesa } from './registo';

type LinhaDaListaProps = LinhaDasDespesas & { onApagar: (despesa: Expense) => void };

/** A slice of a year's box: the first carries the year's total, and the last closes it. */
export function LinhaDaLista({ despesa, abreOAno, fechaOAno, onApagar }: LinhaDaListaProps) {
  return (
    <View
      className={cn(
        'border-line border-x bg-surface px-4',
        abreOAno && 'mt-3 rounded-t-2xl border-t',
        fechaOAno && 'rounded-b-2xl border-b',
      )}
    >
      {abreOAno && <TotalDoAno {...abreOAno} />}
      <LinhaDaDespesa despesa={despesa} onApagar={() => onApagar(despesa)} />
    </View>
  );
}

function TotalDoAno({ ano, cents }: { ano: string; cents: number }) {
  const t = useTranslations('massagistaFiscalidade.despesas');
  const { locale } = useLocaleControl();
  const valor = formatEur(cents / 100, locale);

  return (
    <View
      accessible
      role="heading"
      aria-level={3}
      aria-label={t('totalDoAno', { ano, valor })}
      className="py-4"
    >
      <Text className="font-semibold text-muted text-xs uppercase tracking-wider">
        {t('totalDe', { ano })}
      </Text>
      <Text className="font-display-bold text-2xl">{valor}</Text>
    </View>
  );
}

function LinhaDaDespesa({ despesa, onApagar }: { despesa: Expense; onApagar: () => void }) {
  const t = useTranslations('massagistaFiscalidade');
  const { locale } = useLocaleControl();
  const { tokens } = useTheme();
  const nome = nomeDaDespesa(despesa, t);
  const valor = formatEur(despesa.amount_cents / 100, locale);

  return (
    <View className="flex-row items-center gap-2 border-line border-t py-2.5">
      <View className="flex-1">
        <Text className="font-medium text-sm">{nome}</Text>
        <Text className="text-muted text-xs">{ymdPorExtenso(despesa.spent_on, locale)}</Text>
      </View>
      <Text className="font-semibold text-sm tabular-nums">{valor}</Text>
      <IconButton
        icon="fechar"
        label={t('despesas.apagarRotulo', { despesa: nome, valor })}
        color={tokens.muted}
        hitSlop={0}
        onPress={onApagar}
        className="-me-3 size-11 border-0 bg-transparent"
      />
    </View>
  );
}
