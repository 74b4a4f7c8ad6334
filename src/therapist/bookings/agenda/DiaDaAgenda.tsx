import { ScrollView, View } from 'react-native';
import { CascataDoDia } from '@/booking/agenda/CascataDoDia';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useComissaoAtual } from '@/marketplace/money/dinheiroDoPerfil';
import { rendeuNesteDia } from '@/rules/bookings/agenda';
import { eur } from '@/rules/money/eur';
import { ficaContigo } from '@/rules/money/ficaContigo';
import type { PayoutOption } from '@/rules/money/payout';
import { diaFechado, horarioDe } from '@/rules/slots/horario';
import { enviadoDeFactoEur, envioPorSaber } from '@/rules/wallet/dinheiro';
import { EmptyHint } from '@/ui/data/EmptyHint';
import { Chevron } from '@/ui/icons/Chevron';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import type { Agenda } from './agenda';
import { CartaoDaSessao } from './CartaoDaSessao';

interface DiaDaAgendaProps {
  dia: string;
  agenda: Agenda;
  opcao: PayoutOption;
  onAbrirMarcacoes: () => void;
  onDefinirDisponibilidade: () => void;
}

/** An opened day: its sessions, over the hours worked and what they left the therapist. */
export function DiaDaAgenda({
  dia,
  agenda: { porDia, janelas, agoraMs },
  opcao,
  onAbrirMarcacoes,
  onDefinirDisponibilidade,
}: DiaDaAgendaProps) {
  const t = useTranslations('agenda');
  const marcacoes = porDia[dia] ?? [];
  const rendeu = rendeuNesteDia(marcacoes, ficaContigo, opcao, enviadoDeFactoEur, useComissaoAtual());

  return (
    <>
      {marcacoes.length === 0 ? (
        <View className="flex-1">
          <EmptyHint icon="calendario" title={t('nadaNesteDia')} />
        </View>
      ) : (
        <ScrollView className="flex-1" contentContainerClassName="gap-2.5 p-3">
          <CascataDoDia>
            {marcacoes.map((m) => (
              <CartaoDaSessao key={m.id} m={m} agoraMs={agoraMs} opcao={opcao} onPress={onAbrirMarcacoes} />
            ))}
          </CascataDoDia>
        </ScrollView>
      )}
      <View className="gap-1 border-line border-t px-4 py-3">
        {janelas && diaFechado(dia, janelas) ? (
          <Pressable
            role="link"
            escala={0.99}
            onPress={onDefinirDisponibilidade}
            className="min-h-11 flex-row items-center gap-2"
          >
            <Text className="flex-1 font-medium text-caption text-primary-ink">{t('fechadoNesteDia')}</Text>
            <Chevron />
          </Pressable>
        ) : (
          janelas && (
            <Text className="text-caption text-muted">
              {t('disponivelNesteDia', { horas: horarioDe(dia, janelas) })}
            </Text>
          )
        )}
        {rendeu > 0 && !marcacoes.some(envioPorSaber) && (
          <Text className="text-caption text-muted">
            {t.rich('ficaContigoDoDia', {
              valor: eur(rendeu),
              v: (valor) => <Text className="font-semibold text-gold-ink">{valor}</Text>,
            })}
          </Text>
        )}
      </View>
    </>
  );
}
