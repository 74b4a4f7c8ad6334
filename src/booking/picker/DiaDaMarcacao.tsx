import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useTranslations } from '@/core/i18n/useTranslations';
import type { MassagistaService } from '@/rules/records/massagista';
import { BOOKING_HORIZON_DAYS, horasLivresNoDia } from '@/rules/slots/horasLivres';
import { agoraDeRelogioMs } from '@/rules/time/relogio';
import { MINUTE_MS } from '@/rules/time/units';
import { useNow } from '@/ui/activity/useNow';
import { Button } from '@/ui/Button';
import { EmptyHint } from '@/ui/data/EmptyHint';
import { useEntrance } from '@/ui/motion/useEntrance';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { CascataDoDia } from '../agenda/CascataDoDia';
import { CartaoDoServico } from './CartaoDoServico';
import {
  type EscolhaDoDia,
  type GrupoDoServico,
  gruposLivres,
  type Horario,
  type OpcaoPreferida,
  opcaoEm,
  type SituacaoDoDia,
} from './vagas';

interface DiaDaMarcacaoProps extends Horario {
  dia: string;
  situacao: SituacaoDoDia;
  grupos: GrupoDoServico[];
  nome: string;
  preferido: OpcaoPreferida | null;
  onEscolher: (escolha: EscolhaDoDia) => void;
}

export function DiaDaMarcacao({ situacao, nome, grupos, ...resto }: DiaDaMarcacaoProps) {
  const { dia, windows, busyList } = resto;
  // Starts pass on the minute, so that is how often the day is worked out again.
  const relogioMs = agoraDeRelogioMs(Math.floor(useNow() / MINUTE_MS) * MINUTE_MS);
  const livres = situacao === 'aberto' ? gruposLivres(grupos, dia, { windows, busyList }, relogioMs) : [];

  if (livres.length === 0) return <DiaSemVagas situacao={situacao} nome={nome} />;
  return <DiaComVagas {...resto} grupos={livres} relogioMs={relogioMs} />;
}

/** What fits in one day: a service, then its duration, then a start. */
function DiaComVagas(props: Omit<DiaDaMarcacaoProps, 'situacao' | 'nome'> & { relogioMs: number }) {
  const { dia, grupos, windows, busyList, relogioMs, preferido, onEscolher } = props;
  const t = useTranslations('marcarPeloDia');
  const [escolhida, setEscolhida] = useState(preferido);
  const [tocada, setTocada] = useState<string | null>(null);
  const opcao = opcaoEm(grupos, escolhida);
  const horas = opcao && horasLivresNoDia(dia, opcao.duration_min, windows, busyList, relogioMs);
  const hora = horas?.find((livre) => livre === tocada) ?? null;

  function escolher(nova: MassagistaService | undefined) {
    setEscolhida(nova ? { service: nova.service, duration: nova.duration_min } : null);
    setTocada(null);
  }

  function continuar() {
    if (opcao && hora)
      onEscolher({ service: opcao.service, duration_min: opcao.duration_min, date: dia, time: hora });
  }

  return (
    <>
      <ScrollView className="flex-1" contentContainerClassName="gap-2.5 px-4 pt-1.5 pb-4">
        <CascataDoDia>
          <View className="min-h-11 flex-row items-center justify-between gap-3">
            <Rotulo>{t('escolheServico')}</Rotulo>
            {opcao && (
              <Pressable onPress={() => escolher(undefined)} className="min-h-11 justify-center px-1">
                <Text className="font-semibold text-primary-ink text-sm">{t('trocar')}</Text>
              </Pressable>
            )}
          </View>
          {grupos
            .filter((grupo) => !opcao || grupo.service === opcao.service)
            .map((grupo) => (
              <CartaoDoServico key={grupo.service} grupo={grupo} escolhida={opcao} onEscolher={escolher} />
            ))}
        </CascataDoDia>
        {horas && <Horas horas={horas} escolhida={hora} onEscolher={setTocada} />}
      </ScrollView>
      <View className="border-line border-t bg-surface p-3">
        <Button
          label={hora ? t('continuarHora', { hora }) : t('escolheUmaHora')}
          disabled={!hora}
          onPress={continuar}
        />
      </View>
    </>
  );
}

function DiaSemVagas({ situacao, nome }: Pick<DiaDaMarcacaoProps, 'situacao' | 'nome'>) {
  const t = useTranslations('marcarPeloDia');

  if (situacao === 'foraDoPrazo') {
    const body = t('foraDoPrazoCorpo', { dias: BOOKING_HORIZON_DAYS });
    return <EmptyHint icon="calendario" title={t('foraDoPrazo')} body={body} />;
  }
  const title = situacao === 'folga' && nome ? t('naoAtende', { nome }) : t('semVagas');
  return <EmptyHint icon="calendario" title={title} body={t('semVagasCorpo')} />;
}

function Rotulo({ children }: { children: string }) {
  return (
    <Text className="shrink font-bold text-2xs text-bronze-ink uppercase tracking-widest">{children}</Text>
  );
}

interface HorasProps {
  horas: string[];
  escolhida: string | null;
  onEscolher: (hhmm: string) => void;
}

function Horas({ horas, escolhida, onEscolher }: HorasProps) {
  const t = useTranslations('marcarPeloDia');
  const entrada = useEntrance({ rise: 0, duration: 220, delay: 0 });

  return (
    <Animated.View style={[{ marginTop: 12, gap: 12 }, entrada]}>
      <Rotulo>{t('escolheHora')}</Rotulo>
      <View className="flex-row flex-wrap gap-2">
        {horas.map((hhmm) => (
          <Hora key={hhmm} hhmm={hhmm} ativa={hhmm === escolhida} onPress={() => onEscolher(hhmm)} />
        ))}
      </View>
    </Animated.View>
  );
}

function Hora({ hhmm, ativa, onPress }: { hhmm: string; ativa: boolean; onPress: () => void }) {
  return (
    <Pressable
      aria-selected={ativa}
      onPress={onPress}
      className={cn(
        'min-h-11 min-w-18 items-center justify-center rounded-full border px-3',
        ativa ? 'border-primary bg-primary' : 'border-primary/30 bg-surface',
      )}
    >
      <Text className={cn('font-semibold text-sm tabular-nums', ativa && 'text-on-primary')}>{hhmm}</Text>
    </Pressable>
  );
}
