import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import type { YearSummary } from '@/rules/earnings/earnings';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { linhasDasContas } from './contas';

export function ContasDoAno({ s }: { s: YearSummary }) {
  const t = useTranslations('massagistaFiscalidade');
  const { locale } = useLocaleControl();

  return (
    <View className="gap-2.5 border-line border-t pt-3">
      {linhasDasContas(s, t, locale).map(({ chave, rotulo, valor, nota }) => {
        const destaque = chave === 'ficaContigo';
        return (
          <View key={chave} className="gap-0.5">
            <View className="flex-row items-baseline gap-3">
              <Text className={cn('flex-1', destaque ? 'font-semibold text-base' : 'text-muted text-sm')}>
                {rotulo}
              </Text>
              <Text
                className={cn('tabular-nums', destaque ? 'font-bold text-base text-gold-ink' : 'text-sm')}
              >
                {valor}
              </Text>
            </View>
            {nota ? <Text className="text-muted text-xs">{nota}</Text> : null}
          </View>
        );
      })}
    </View>
  );
}
