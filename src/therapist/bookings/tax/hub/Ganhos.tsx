import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import type { YearSummary } from '@/rules/earnings/earnings';
import { formatEarningPeriod } from '@/rules/earnings/years';
import { formatEur } from '@/rules/money/eur';
import { monthName } from '@/rules/time/formats';
import { useClock } from '@/ui/activity/useClock';
import { Card } from '@/ui/Card';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { ContasDoAno } from '../ContasDoAno';
import { ListaFiscal } from '../ListaFiscal';

export function Ganhos({ s }: { s: YearSummary }) {
  const t = useTranslations('massagistaFiscalidade.ganhos');
  const { locale } = useLocaleControl();
  const { year, count } = s;
  const periodo = useClock((agora) => formatEarningPeriod(year, locale, new Date(agora)));

  return (
    <Card espaco="largo">
      <SectionTitle variant="overline" hint={periodo}>
        {t('kicker', { year })}
      </SectionTitle>
      {count > 0 ? (
        <>
          <View>
            <Text className="font-display-bold text-3xl">{formatEur(s.grossReportedEur, locale)}</Text>
            <Text className="text-muted text-sm">{t('sessoes', { count })}</Text>
          </View>
          <ContasDoAno s={s} />
          <Text className="text-muted text-xs">{t('nota')}</Text>
        </>
      ) : (
        <Text className="text-body">{t('vazio', { year })}</Text>
      )}
    </Card>
  );
}

export function Meses({ s }: { s: YearSummary }) {
  const t = useTranslations('massagistaFiscalidade');
  const { locale } = useLocaleControl();

  return (
    <View className="gap-3">
      <SectionTitle>{t('meses.titulo')}</SectionTitle>
      <ListaFiscal>
        {s.byMonth.map(({ month, count, grossEur }) => (
          <View key={month} className="flex-row items-baseline gap-3 py-3">
            <View className="flex-1 flex-row flex-wrap items-baseline justify-between gap-x-3">
              <Text className="font-medium text-sm capitalize">{monthName(month, locale)}</Text>
              <Text className="text-muted text-xs">{t('ganhos.sessoes', { count })}</Text>
            </View>
            <View className="min-w-22 items-end">
              <Text className="font-semibold text-sm tabular-nums">{formatEur(grossEur, locale)}</Text>
            </View>
          </View>
        ))}
      </ListaFiscal>
    </View>
  );
}
