import { useLocalSearchParams } from 'expo-router';
import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { share } from '@/platform/share';
import type { EarningRow } from '@/rules/earnings/earnings';
import { formatEarningPeriod } from '@/rules/earnings/years';
import { formatEur } from '@/rules/money/eur';
import { useClock } from '@/ui/activity/useClock';
import { Button } from '@/ui/Button';
import { Card } from '@/ui/Card';
import { Row } from '@/ui/Row';
import { Text } from '@/ui/Text';
import { lerResumo } from '../api';
import { ContasDoAno } from '../ContasDoAno';
import { EcraFiscal } from '../EcraFiscal';
import { EscolherAno } from '../EscolherAno';
import { useAnoFiscal } from '../useAnoFiscal';
import { TabelaDosMeses } from './TabelaDosMeses';
import { textoDoResumo } from './textoDoResumo';

export function Resumo() {
  const t = useTranslations('massagistaFiscalidade');

  return (
    <EcraFiscal titulo={t('ferramentas.resumoTitulo')} ler={lerResumo}>
      {(dados) => <Documento {...dados} />}
    </EcraFiscal>
  );
}

function Documento({ bookings, name }: { bookings: EarningRow[]; name: string }) {
  const t = useTranslations('massagistaFiscalidade');
  const { locale } = useLocaleControl();
  const { ano } = useLocalSearchParams<{ ano?: string }>();
  const { s, ...escolha } = useAnoFiscal(bookings, ano);
  const { year } = s;
  const periodo = useClock((agora) => formatEarningPeriod(year, locale, new Date(agora)));

  return (
    <>
      <EscolherAno {...escolha} />
      <Card espaco="largo">
        <View className="gap-1">
          <Text className="font-semibold text-primary-ink text-xs uppercase tracking-widest">Quorela</Text>
          <Text role="heading" aria-level={2} className="font-display text-xl">
            {t('resumo.titulo', { year })}
          </Text>
          {name ? <Text className="font-medium text-sm">{name}</Text> : null}
          <Text className="text-muted text-xs">{t('resumo.periodo', { periodo })}</Text>
        </View>
        {s.count > 0 ? (
          <View>
            <Row className="justify-between pt-1 pb-4">
              <Text className="shrink text-muted text-sm">{t('resumo.totalBruto')}</Text>
              <Text className="font-display-bold text-2xl">{formatEur(s.grossReportedEur, locale)}</Text>
            </Row>
            <TabelaDosMeses s={s} />
            <ContasDoAno s={s} />
          </View>
        ) : (
          <Text className="text-body">{t('ganhos.vazio', { year })}</Text>
        )}
        <Text className="border-line border-t pt-3 text-muted text-xs">{t('resumo.disclaimer')}</Text>
      </Card>
      {s.count > 0 && (
        <Button
          variant="secondary"
          label={t('resumo.partilhar')}
          onPress={() => share({ message: textoDoResumo(s, name, t, locale) })}
        />
      )}
    </>
  );
}
