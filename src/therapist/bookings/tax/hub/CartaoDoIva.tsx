import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import type { YearSummary } from '@/rules/earnings/earnings';
import { formatEur, formatEurRedondo } from '@/rules/money/eur';
import { Caixa } from '@/ui/Caixa';
import { Card } from '@/ui/Card';
import { ProgressBar } from '@/ui/ProgressBar';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** How far the year's gross is from the end of the VAT exemption. */
export function CartaoDoIva({ s }: { s: YearSummary }) {
  const t = useTranslations('massagistaFiscalidade.iva');
  const { locale } = useLocaleControl();
  const { tokens } = useTheme();
  const bruto = formatEur(s.grossReportedEur, locale);
  const limit = formatEurRedondo(s.ivaThresholdEur, locale);

  return (
    <Card espaco="largo">
      <SectionTitle hint={t('desc', { limit })}>{t('titulo')}</SectionTitle>
      <View
        accessible
        role="progressbar"
        aria-label={t('barAria')}
        aria-valuemin={0}
        aria-valuemax={s.ivaThresholdEur}
        aria-valuenow={Math.min(Math.round(s.grossReportedEur), s.ivaThresholdEur)}
        aria-valuetext={`${bruto} ${t('de', { limit })}`}
      >
        <ProgressBar
          value={Math.round(s.ivaPct * 100) / 100}
          color={s.overIvaThreshold ? tokens.danger : tokens.primary}
          className="h-2.5"
        />
      </View>
      <View className="flex-row justify-between gap-3">
        <Text className="font-semibold text-sm tabular-nums">{bruto}</Text>
        <Text className="text-muted text-sm">{t('de', { limit })}</Text>
      </View>
      <Text className="text-muted text-xs">{t('soQuorela')}</Text>
      {s.overIvaThreshold && (
        <Caixa tom="perigo" espaco="justo">
          <Text className="text-danger-ink text-sm">{t('acima', { limit })}</Text>
        </Caixa>
      )}
    </Card>
  );
}
