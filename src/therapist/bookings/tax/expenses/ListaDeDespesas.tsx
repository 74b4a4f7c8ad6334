import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { formatEur } from '@/rules/money/eur';
import { IconButton } from '@/ui/IconButton';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { agruparSeguidos, ymdPorExtenso } from '../datas';
import { ListaFiscal } from '../ListaFiscal';
import { type Expense, nomeDaDespesa, totalCents } from './registo';

interface ListaDeDespesasProps {
  despesas: readonly Expense[];
  onApagar: (despesa: Expense) => void;
}

export function ListaDeDespesas({ despesas, onApagar }: ListaDeDespesasProps) {
  const t = useTranslations('massagistaFiscalidade.despesas');
  const { locale } = useLocaleControl();

  return (
    <View className="gap-3">
      <SectionTitle hint={despesas.length === 0 ? t('vazio') : undefined}>{t('lista')}</SectionTitle>
      {agruparSeguidos(despesas, ({ spent_on }) => spent_on.slice(0, 4)).map(({ chave: ano, items }) => {
        const valor = formatEur(totalCents(items) / 100, locale);
        return (
          <ListaFiscal key={ano}>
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
            {items.map((despesa) => (
              <LinhaDaDespesa key={despesa.id} despesa={despesa} onApagar={() => onApagar(despesa)} />
            ))}
          </ListaFiscal>
        );
      })}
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
    <View className="flex-row items-center gap-2 py-2.5">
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
