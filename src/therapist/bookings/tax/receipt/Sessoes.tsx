import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { formatYmd } from '@/rules/time/formats';
import { Card } from '@/ui/Card';
import { Chevron } from '@/ui/icons/Chevron';
import { Pressable } from '@/ui/Pressable';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { agruparSeguidos, mesEAno } from '../datas';
import { ListaFiscal } from '../ListaFiscal';
import { type SessaoDoRecibo, textosDaSessao } from './sessaoDoRecibo';

interface ListaDeSessoesProps {
  sessoes: readonly SessaoDoRecibo[];
  total: number;
  onEscolher: (sessao: SessaoDoRecibo) => void;
}

export function ListaDeSessoes({ sessoes, total, onEscolher }: ListaDeSessoesProps) {
  const t = useTranslations('massagistaFiscalidade');
  const { locale } = useLocaleControl();
  const n = sessoes.length;

  return (
    <>
      <SectionTitle hint={total > n ? t('recibo.maisDoQueMostradas', { n, total }) : undefined}>
        {t('recibo.escolheSessao')}
      </SectionTitle>
      {agruparSeguidos(sessoes, ({ ymd }) => ymd.slice(0, 7)).map(({ chave: mes, items }) => (
        <View key={mes} className="gap-2">
          <Text role="heading" aria-level={3} className="font-semibold text-muted text-sm">
            {mesEAno(mes, locale)}
          </Text>
          <ListaFiscal>
            {items.map((sessao) => {
              const textos = textosDaSessao(sessao, t, locale);
              return (
                <Pressable
                  key={sessao.id}
                  aria-label={[textos.data, textos.servico, textos.total].join(', ')}
                  escala={0.99}
                  onPress={() => onEscolher(sessao)}
                  className="min-h-12 flex-row items-center gap-2 py-3"
                >
                  <Linha {...textos} data={formatYmd(sessao.ymd, locale)} />
                  <Chevron />
                </Pressable>
              );
            })}
          </ListaFiscal>
        </View>
      ))}
    </>
  );
}

export function SessaoEscolhida({ sessao, onTrocar }: { sessao: SessaoDoRecibo; onTrocar: () => void }) {
  const t = useTranslations('massagistaFiscalidade');
  const { locale } = useLocaleControl();

  return (
    <Card destacado respiro="justo">
      <SectionTitle variant="overline">{t('recibo.sessaoEscolhida')}</SectionTitle>
      <Linha {...textosDaSessao(sessao, t, locale)} />
      <Pressable semBrilho onPress={onTrocar} className="-mb-2 min-h-11 justify-center self-start">
        <Text className="font-semibold text-primary-ink text-sm">{t('recibo.escolherOutra')}</Text>
      </Pressable>
    </Card>
  );
}

function Linha({ data, servico, total }: Record<'data' | 'servico' | 'total', string>) {
  return (
    <View className="shrink grow flex-row items-center gap-3">
      <View className="flex-1">
        <Text className="font-medium text-body">{data}</Text>
        <Text className="text-caption text-muted">{servico}</Text>
      </View>
      <Text className="font-semibold text-body tabular-nums">{total}</Text>
    </View>
  );
}
