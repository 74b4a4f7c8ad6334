import { ScrollView, View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useInicio } from '@/marketplace/useInicio';
import { agruparPorDia } from '@/rules/bookings/agenda';
import { caducou } from '@/rules/bookings/windows';
import type { BookingStatus } from '@/rules/records/booking';
import { serviceLabel } from '@/rules/services/textos';
import { duracaoNaFrase } from '@/rules/time/formats';
import { MINUTE_MS } from '@/rules/time/units';
import { useNow } from '@/ui/activity/useNow';
import { Cracha, type CrachaTom } from '@/ui/badges/Cracha';
import { EmptyHint } from '@/ui/data/EmptyHint';
import { COLUMN } from '@/ui/screen/column';
import { Text } from '@/ui/Text';
import { AgendaViva } from '../agenda/AgendaViva';
import { tituloDoDia } from '../agenda/datas';
import { type Marcacao, porOrdem } from './marcacao';

const TONS: Partial<Record<BookingStatus, CrachaTom>> = { completed: 'feito', accepted: 'confirmado' };

export function AgendaDoCliente({ marcacoes }: { marcacoes: Marcacao[] }) {
  const { locale } = useLocaleControl();
  const agora = useNow(MINUTE_MS);
  const porDia = agruparPorDia(
    porOrdem(marcacoes).filter((marcacao) => !caducou(marcacao, agora)),
    agora,
  );
  const contagens = Object.fromEntries(Object.entries(porDia).map(([dia, doDia]) => [dia, doDia.length]));

  return (
    <View className="flex-1 px-5 pb-32 web:min-h-fit" style={COLUMN}>
      <AgendaViva
        contagens={contagens}
        tituloDia={(dia) => tituloDoDia(dia, locale)}
        renderDia={(dia) => <MarcacoesDoDia marcacoes={porDia[dia]} agora={agora} />}
      />
    </View>
  );
}

function MarcacoesDoDia({ marcacoes, agora }: { marcacoes: Marcacao[] | undefined; agora: number }) {
  const t = useTranslations('agenda');
  if (!marcacoes) return <EmptyHint icon="calendario" title={t('nadaNesteDia')} />;

  return (
    <ScrollView contentContainerClassName="gap-2.5 p-4">
      {marcacoes.map((marcacao) => (
        <DiaDoCliente key={marcacao.id} marcacao={marcacao} agora={agora} />
      ))}
    </ScrollView>
  );
}

function DiaDoCliente({ marcacao, agora }: { marcacao: Marcacao; agora: number }) {
  const t = useTranslations('marcacoes.status');
  const { locale } = useLocaleControl();
  const { horaDaSessao } = useInicio(agora);
  const { status, massagista_nome, service, duration_min } = marcacao;

  return (
    <View className="gap-0.5 rounded-tile border border-line bg-surface p-3.5">
      <View className="flex-row items-center justify-between gap-3">
        <Text className="font-bold text-lead tabular-nums">{horaDaSessao(marcacao)}</Text>
        <Cracha tom={TONS[status] ?? 'espera'} tamanho="sm">
          {t.has(status) ? t(status) : status}
        </Cracha>
      </View>
      <Text className="font-medium text-body">{massagista_nome ?? '—'}</Text>
      <Text className="text-caption text-muted">
        {`${service ? serviceLabel(service, locale) : '—'} · ${duracaoNaFrase(duration_min, locale)}`}
      </Text>
    </View>
  );
}
