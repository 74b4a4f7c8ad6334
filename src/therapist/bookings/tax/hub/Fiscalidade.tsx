import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { formatEur } from '@/rules/money/eur';
import { Text } from '@/ui/Text';
import { type DadosFiscais, lerFiscalidade } from '../api';
import { CaixaInfo } from '../CaixaInfo';
import { EcraFiscal } from '../EcraFiscal';
import { EscolherAno } from '../EscolherAno';
import { useAnoFiscal } from '../useAnoFiscal';
import { CartaoDoIva } from './CartaoDoIva';
import { Dac7Compacto } from './Dac7Compacto';
import { Ferramentas } from './Ferramentas';
import { Ganhos, Meses } from './Ganhos';

export function Fiscalidade() {
  const t = useTranslations('massagistaFiscalidade');

  return (
    <EcraFiscal titulo={t('title')} tituloNoCorpo ler={lerFiscalidade}>
      {(dados) => <AnoFiscal {...dados} />}
    </EcraFiscal>
  );
}

function AnoFiscal({ bookings, ferramentas, comPasse }: DadosFiscais) {
  const t = useTranslations('massagistaFiscalidade');
  const { locale } = useLocaleControl();
  const { s, ...escolha } = useAnoFiscal(bookings);

  return (
    <>
      <View className="gap-1">
        <Text className="font-semibold text-primary-ink text-xs uppercase tracking-widest">
          {t('kicker')}
        </Text>
        <Text role="heading" className="font-display-bold text-headline">
          {t('title')}
        </Text>
        <Text className="text-body text-muted">{t('intro')}</Text>
      </View>
      <EscolherAno {...escolha} />
      <Ganhos s={s} />
      <CaixaInfo>{t('disclaimer')}</CaixaInfo>
      <CartaoDoIva s={s} />
      {s.count > 0 && <Meses s={s} />}
      <Dac7Compacto ano={s.year} bruto={formatEur(s.grossReportedEur, locale)} />
      <Ferramentas ano={s.year} abertas={ferramentas} comPasse={comPasse} />
    </>
  );
}
