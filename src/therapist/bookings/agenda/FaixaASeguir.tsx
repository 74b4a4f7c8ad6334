import { ScrollView, View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import type { PayoutOption } from '@/rules/money/payout';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { comPontos } from '../textos';
import type { MarcacaoDaAgenda } from './agenda';
import { CartaoDaSessao } from './CartaoDaSessao';
import { LinhaTocavel } from './LinhaTocavel';

interface FaixaASeguirProps {
  proxima?: MarcacaoDaAgenda | null;
  porResponder: number;
  porConfirmar: number;
  semDisponibilidade: boolean;
  agoraMs: number;
  opcao: PayoutOption;
  onAbrirMarcacoes: () => void;
  onDefinirDisponibilidade: () => void;
}

/** The next session, and what is waiting for the therapist. */
export function FaixaASeguir({
  proxima,
  porResponder,
  porConfirmar,
  semDisponibilidade,
  agoraMs,
  opcao,
  onAbrirMarcacoes,
  onDefinirDisponibilidade,
}: FaixaASeguirProps) {
  const t = useTranslations('agenda');
  const aEspera = comPontos(
    porResponder > 0 && t('porResponder', { count: porResponder }),
    porConfirmar > 0 && t('porConfirmar', { count: porConfirmar }),
  );

  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerClassName="gap-2 pb-2">
      <SectionTitle variant="overline">{t('aSeguir')}</SectionTitle>
      {semDisponibilidade && (
        <LinhaTocavel role="link" onPress={onDefinirDisponibilidade}>
          <Text className="text-muted text-sm">{t('semDisponibilidade')}</Text>
          <Text className="font-semibold text-primary-ink text-sm">{t('definirDisponibilidade')}</Text>
        </LinhaTocavel>
      )}
      {proxima ? (
        <CartaoDaSessao comDia m={proxima} agoraMs={agoraMs} opcao={opcao} onPress={onAbrirMarcacoes} />
      ) : (
        <Text className="text-muted text-sm">{t('aSeguirNada')}</Text>
      )}
      {aEspera ? (
        <LinhaTocavel onPress={onAbrirMarcacoes}>
          <View className="flex-row items-center gap-2">
            <View className="size-1.5 rounded-full bg-bronze" />
            <Text className="flex-1 font-medium text-bronze-ink text-sm">{aEspera}</Text>
          </View>
        </LinhaTocavel>
      ) : null}
    </ScrollView>
  );
}
