import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { FicaContigoAprox } from '@/marketplace/money/FicaContigo';
import { useInicio } from '@/marketplace/useInicio';
import { servicoEDuracao } from '@/rules/services/servicoEDuracao';
import { comDoisPontos } from '@/rules/text/comDoisPontos';
import { MINUTE_MS } from '@/rules/time/units';
import { comPontos } from '@/therapist/bookings/textos';
import { useNow } from '@/ui/activity/useNow';
import { Card } from '@/ui/Card';
import { Chevron } from '@/ui/icons/Chevron';
import { Pressable } from '@/ui/Pressable';
import { Row } from '@/ui/Row';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import type { MarcacaoAberta } from '../account/conta';
import { type DadosDaPagina, sessoesDeHoje } from './pagina';

const MAX_SESSOES = 3;

interface HojeProps {
  abertas: readonly MarcacaoAberta[];
  vista: DadosDaPagina['vista'];
  onMarcacoes: () => void;
  onGestao: () => void;
}

export function HojeDoMassagista({ abertas, vista, onMarcacoes, onGestao }: HojeProps) {
  const t = useTranslations('hojeMassagista');
  const home = useTranslations('massagistaHome');
  const { locale } = useLocaleControl();
  const agora = useNow(MINUTE_MS);
  const { horaDaSessao } = useInicio(agora);
  const sessoes = sessoesDeHoje(abertas, agora);
  const visibilidade = vista && t(vista.naProcura ? 'naProcura' : 'foraDaProcura');
  const vigia =
    vista?.naProcura &&
    comDoisPontos(home('sentinel.title'), home(vista.sentinela ? 'sentinel.on' : 'sentinel.off'), locale);

  return (
    <Card respiro="justo">
      <SectionTitle variant="overline">{t('titulo')}</SectionTitle>
      {sessoes.length === 0 && <Text className="pb-1 text-body text-muted">{t('semSessoes')}</Text>}
      {sessoes.slice(0, MAX_SESSOES).map((sessao) => (
        <Sessao key={sessao.id} sessao={sessao} hora={horaDaSessao(sessao)} onPress={onMarcacoes} />
      ))}
      <Pressable
        escala={0.99}
        aria-label={comPontos(visibilidade, home('gestao.titulo'))}
        onPress={onGestao}
        className="-mb-2 min-h-11 flex-row items-center gap-2 border-line border-t py-2"
      >
        {vista && <View className={cn('size-2 rounded-full', vista.naProcura ? 'bg-accent' : 'bg-muted')} />}
        <Text className="flex-1 text-muted text-xs">
          {comPontos(visibilidade, vigia) || home('gestao.titulo')}
        </Text>
        <Chevron />
      </Pressable>
    </Card>
  );
}

interface SessaoProps {
  sessao: MarcacaoAberta;
  hora: string;
  onPress: () => void;
}

function Sessao({ sessao, hora, onPress }: SessaoProps) {
  const t = useTranslations('estadoMarcacao');
  const { locale } = useLocaleControl();

  return (
    <Pressable escala={0.99} onPress={onPress} className="min-h-11 flex-row items-center gap-3">
      <Row className="flex-1">
        <Text className="min-w-14 shrink-0 font-display text-lg" style={{ fontVariant: ['tabular-nums'] }}>
          {hora}
        </Text>
        <View className="shrink grow gap-0.5">
          <Text className="font-medium text-sm">{servicoEDuracao(sessao, locale)}</Text>
          {sessao.payment_status === 'paid' ? (
            <FicaContigoAprox
              preco={sessao.price_eur}
              deslocacao={sessao.travel_fee_eur}
              local={sessao.location}
              comissaoBps={sessao.comissao_bps}
            />
          ) : (
            <Text className="text-muted text-xs">{t('aguardaPagamento')}</Text>
          )}
        </View>
      </Row>
      <Chevron />
    </Pressable>
  );
}
