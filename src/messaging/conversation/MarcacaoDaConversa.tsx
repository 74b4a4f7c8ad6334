import { useRouter } from 'expo-router';
import { useWindowDimensions, View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useInicio } from '@/marketplace/useInicio';
import { serviceLabel } from '@/rules/services/textos';
import { PilulaDoEstado } from '@/therapist/bookings/card/PilulaDoEstado';
import { Chevron } from '@/ui/icons/Chevron';
import { Icon } from '@/ui/icons/Icon';
import { useTecladoAberto } from '@/ui/keyboard/useTecladoAberto';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { FixedText } from '@/ui/theme/textScale';
import type { AberturaDaConversa } from './api';
import { estadoNaConversa } from './resumo';

/** A browser announces no keyboard: its window just gets shorter than this. */
const ALTURA_MINIMA = 480;

interface MarcacaoDaConversaProps {
  bookingId: string;
  abertura: AberturaDaConversa;
  agora: number;
}

/**
 * What the conversation is about, leading to the booking itself, and the standing safety notice.
 * While someone types, their room goes to the messages.
 */
export function MarcacaoDaConversa({
  bookingId,
  abertura: { resumo, souMassagista },
  agora,
}: MarcacaoDaConversaProps) {
  const t = useTranslations();
  const router = useRouter();
  const { locale } = useLocaleControl();
  const { formatWhen } = useInicio(agora);
  const { tokens } = useTheme();
  const teclado = useTecladoAberto();
  const { height } = useWindowDimensions();
  if (teclado || height < ALTURA_MINIMA) return null;

  const estado = estadoNaConversa(resumo, souMassagista, agora);
  const sessao = [serviceLabel(resumo.service, locale), formatWhen(resumo)];
  const local = resumo.location && t(`mensagens.loc.${resumo.location}`);
  const area = souMassagista ? 'massagista' : 'cliente';
  const relampago = resumo.kind === 'flash';

  return (
    <FixedText>
      <View className="gap-2 px-4 pt-3 pb-1">
        <Pressable
          aria-label={[...sessao, local, t(`estadoMarcacao.${estado}`)].filter(Boolean).join(', ')}
          accessibilityHint={t(relampago ? 'mensagens.conversa.abreORelampago' : 'agenda.abreNasMarcacoes')}
          escala={0.99}
          onPress={() => router.push(relampago ? `/${area}/relampago/${bookingId}` : `/${area}/marcacoes`)}
          className="flex-row items-center gap-3 rounded-2xl border border-line bg-surface px-4 py-3"
        >
          <View className="flex-1 gap-1">
            <Text className="font-semibold text-sm">{sessao.join(' · ')}</Text>
            <View className="flex-row flex-wrap items-center gap-x-2 gap-y-1">
              {local && <Text className="text-caption text-muted">{local}</Text>}
              <PilulaDoEstado estado={estado} />
            </View>
          </View>
          <Chevron />
        </Pressable>
        <View className="flex-row items-center gap-2 rounded-xl bg-primary-tint px-3 py-2">
          <Icon name="cadeado" size={15} color={tokens.primaryInk} />
          <Text className="flex-1 text-primary-ink text-xs">{t('mensagens.avisoSeguranca')}</Text>
        </View>
      </View>
    </FixedText>
  );
}
