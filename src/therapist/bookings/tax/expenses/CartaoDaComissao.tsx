import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { formatEarningPeriod } from '@/rules/earnings/years';
import { formatEur } from '@/rules/money/eur';
import { Button } from '@/ui/Button';
import { Card } from '@/ui/Card';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { ymdPorExtenso } from '../datas';
import { Feito } from './Feito';
import type { ComissaoSabida, NovaDespesa } from './registo';

interface CartaoDaComissaoProps {
  comissao: ComissaoSabida;
  ocupado: boolean;
  onRegistar: (comissao: ComissaoSabida, despesa: Omit<NovaDespesa, 'amount_cents'>) => void;
}

/** Offers to record the part of the year's commission that the log does not have yet. */
export function CartaoDaComissao({ comissao, ocupado, onRegistar }: CartaoDaComissaoProps) {
  const t = useTranslations('massagistaFiscalidade.despesas.comissaoSabida');
  const { locale } = useLocaleControl();
  const { ano, count, taxas, totalCents, registadoCents, faltaCents, data } = comissao;
  const euros = (cents: number) => formatEur(cents / 100, locale);

  const registar = () =>
    onRegistar(comissao, {
      spent_on: data,
      category: 'comissao',
      description: t('descricao', { periodo: formatEarningPeriod(ano, locale), count }),
    });

  return (
    <Card>
      <SectionTitle hint={t('corpo', { valor: euros(totalCents), comissao: taxas, count, ano })}>
        {t('titulo', { ano })}
      </SectionTitle>
      {faltaCents <= 0 ? (
        <Feito>{t('feita')}</Feito>
      ) : (
        <>
          {registadoCents > 0 && (
            <Text className="text-sm">
              {t('falta', { registado: euros(registadoCents), falta: euros(faltaCents) })}
            </Text>
          )}
          <Text className="text-muted text-xs">{t('data', { data: ymdPorExtenso(data, locale) })}</Text>
          <Button
            variant="secondary"
            label={t('registar', { valor: euros(faltaCents) })}
            loading={ocupado}
            onPress={registar}
          />
        </>
      )}
    </Card>
  );
}
