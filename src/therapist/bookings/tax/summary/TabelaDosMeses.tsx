import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import type { YearSummary } from '@/rules/earnings/earnings';
import { formatEur } from '@/rules/money/eur';
import { monthName } from '@/rules/time/formats';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';

export function TabelaDosMeses({ s }: { s: YearSummary }) {
  const t = useTranslations('massagistaFiscalidade.resumo');
  const { locale } = useLocaleControl();

  return (
    <View>
      <Linha
        mes={t('mesCol')}
        n={t('nCol')}
        bruto={t('brutoCol')}
        className="font-medium text-2xs text-muted"
      />
      {s.byMonth.map(({ month, count, grossEur }) => (
        <Linha
          key={month}
          mes={monthName(month, locale)}
          n={count}
          bruto={formatEur(grossEur, locale)}
          className="text-caption capitalize"
        />
      ))}
      <Linha
        mes={t('totalLinha')}
        n={s.count}
        bruto={formatEur(s.grossReportedEur, locale)}
        className="font-semibold text-caption"
      />
    </View>
  );
}

interface LinhaProps {
  mes: string;
  n: string | number;
  bruto: string;
  className: string;
}

function Linha({ mes, n, bruto, className }: LinhaProps) {
  return (
    <View accessible className="flex-row items-center border-line border-t py-2.5">
      <Text className={cn('flex-1', className)}>{mes}</Text>
      <View className="w-18 items-end">
        <Text className={cn('tabular-nums', className)}>{n}</Text>
      </View>
      <View className="w-25 items-end">
        <Text className={cn('tabular-nums', className)}>{bruto}</Text>
      </View>
    </View>
  );
}
