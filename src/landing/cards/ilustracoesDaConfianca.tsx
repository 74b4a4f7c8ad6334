/*
 * Draws four small mock-ups about trust, for identity, certificates, payment and chat. They are
 * static: nothing in them can be pressed or loads data, and their texts come from a translation
 * group per picture. The frame, bars, dots and arrows are shared pieces, which keeps the pictures
 * alike and lets them follow the theme.
 */
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { CertBadges } from '@/marketplace/certificates/CertBadges';
import { TextoComDidit } from '@/ui/badges/didit';
import { Text } from '@/ui/Text';
import { alfa } from '@/ui/theme/color';
import { useTheme } from '@/ui/theme/ThemeProvider';
import {
  Bar,
  CADEADO,
  CARTAO,
  Caption,
  Dot,
  Ico,
  Panel,
  PESSOA,
  PerguntaDoCartao,
  SetaDoCartao,
} from './pecas';

export function Identity() {
  const t = useTranslations('featureIllos.identity');

  // Reads as a before and after: a document on one side, an arrow, then a profile dot with a check
  // mark. The document takes the free width through flex-1, and the arrow and dot keep their own
  // size.
  return (
    <Panel tone="primary">
      <View className="flex-row items-center gap-2">
        <View className="flex-1 flex-row items-center gap-2 rounded-lg border border-line bg-surface p-2">
          <View className="h-8 w-7 rounded-[4px] bg-line/70" />
          <View className="flex-1 gap-1">
            <Bar />
            <Bar w={72} />
          </View>
        </View>
        <SetaDoCartao />
        <Dot visto="primary" />
      </View>
      <TextoComDidit texto={t('cap')} className="mt-3 text-2xs text-muted" />
    </Panel>
  );
}

export function Certificate() {
  const t = useTranslations('featureIllos.certificate');

  // The list is fixed sample data: three badges that show what a profile can display, unrelated to
  // any real user.
  return (
    <Panel tone="primary">
      <PerguntaDoCartao>{t('q')}</PerguntaDoCartao>
      <CertBadges verified={['dgert', 'terapeuta', 'formacao']} />
    </Panel>
  );
}

export function Payment() {
  const t = useTranslations('featureIllos.payment');

  // Three stages with an arrow between neighbours, in the order the money moves: paid, held, then
  // passed on. Reordering the stages would change what the picture says.
  return (
    <Panel tone="primary">
      <View className="flex-row items-center justify-between">
        <Etapa icon={CARTAO} nome={t('pagas')} />
        <SetaDoCartao />
        <Etapa icon={CADEADO} nome={t('retido')} />
        <SetaDoCartao />
        <Etapa icon={PESSOA} nome={t('apos')} />
      </View>
      <Text className="mt-3 text-center text-2xs text-muted">{t('metodos')}</Text>
    </Panel>
  );
}

/**
 * flex-1 gives the stages equal widths. self-start overrides the row's centring, so the icons stay
 * level when one label wraps onto more lines than the others.
 */
function Etapa({ icon, nome }: { icon: string; nome: string }) {
  const { tokens } = useTheme();

  return (
    <View className="flex-1 items-center gap-1 self-start">
      <View className="size-9 items-center justify-center rounded-xl border border-line bg-primary-tint">
        <Ico d={icon} color={tokens.primaryInk} />
      </View>
      <Text className="text-center font-medium text-3xs text-muted">{nome}</Text>
    </View>
  );
}

export function Chat() {
  const t = useTranslations('featureIllos.chat');
  const { tokens } = useTheme();

  // Two bubbles on opposite sides, the first at the start and the second at the end, stand for a
  // conversation. The second one's bar uses the primary colour at 25% because its background is
  // tinted; the default line colour is meant for plain surfaces.
  return (
    <Panel tone="primary">
      <View className="max-w-[70%] gap-1.5 self-start rounded-2xl rounded-bl-[2px] border border-line bg-surface px-3 py-2">
        <Bar w={96} />
        <Bar w={64} />
      </View>
      <View className="mt-2 max-w-[70%] self-end rounded-2xl rounded-br-[2px] bg-primary-tint px-3 py-2">
        <Bar w={80} c={alfa(tokens.primary, 0.25)} />
      </View>
      <Caption icon={CADEADO}>{t('cap')}</Caption>
    </Panel>
  );
}
