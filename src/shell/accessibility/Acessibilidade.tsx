import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { TextoComDidit } from '@/ui/badges/didit';
import { Card } from '@/ui/Card';
import { FeedbackButton } from '@/ui/feedback/FeedbackButton';
import { Screen } from '@/ui/screen/Screen';
import { TopBar } from '@/ui/screen/TopBar';
import { Text } from '@/ui/Text';
import { EscreverParaACasa } from './EscreverParaACasa';

const PARAGRAFO = 'text-muted text-sm leading-relaxed';

export function Acessibilidade() {
  const t = useTranslations('acessibilidade');
  const titulos = useTranslations('titulos');

  return (
    <Screen>
      <TopBar title={titulos('acessibilidade')} />
      <View className="gap-3">
        <Text className={PARAGRAFO}>{t('intro')}</Text>
        <Text className={PARAGRAFO}>{t('ambito')}</Text>
      </View>
      <Seccao titulo={t('alvoTitulo')} texto={t('alvo')} />
      <Seccao titulo={t('estadoTitulo')} texto={t('estado')} />
      <Seccao titulo={t('fizemosTitulo')}>
        <Lista itens={t.raw('fizemos')} corDaMarca="text-accent-ink" />
      </Seccao>
      <Seccao titulo={t('limitacoesTitulo')}>
        <Lista itens={t.raw('limitacoes')} corDaMarca="text-bronze-ink" />
      </Seccao>
      <Seccao titulo={t('reportarTitulo')} texto={t('reportar')} destacado>
        <EscreverParaACasa />
        <FeedbackButton embutido />
      </Seccao>
      <Seccao titulo={t('legalTitulo')} texto={t('legal')} />
      <Text className="text-muted text-xs">{t('datas')}</Text>
    </Screen>
  );
}

type SeccaoProps = { titulo: string; texto?: string; destacado?: boolean; children?: ReactNode };

function Seccao({ titulo, texto, destacado, children }: SeccaoProps) {
  return (
    <Card destacado={destacado} respiro="justo">
      <Text role="heading" aria-level={2} className="font-display text-lg">
        {titulo}
      </Text>
      {texto ? <Text className={PARAGRAFO}>{texto}</Text> : null}
      {children}
    </Card>
  );
}

function Lista({ itens, corDaMarca }: { itens: readonly string[]; corDaMarca: string }) {
  return itens.map((item) => (
    <View key={item} className="flex-row gap-2">
      <Text aria-hidden className={`font-bold text-sm leading-relaxed ${corDaMarca}`}>
        ›
      </Text>
      <TextoComDidit texto={item} className={`flex-1 ${PARAGRAFO}`} />
    </View>
  ));
}
