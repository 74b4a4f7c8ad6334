/*
 * Draws four small mock-ups about the value of the service: place, safety, price and reviews. Like
 * the trust pictures they are static and built from shared pieces, but on the bronze panel. Words
 * come from translations, while bars and outlined stars fill the places where a real profile would
 * have names, ratings or amounts.
 */
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { CertBadges } from '@/marketplace/certificates/CertBadges';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import {
  Bar,
  CADEADO,
  Caption,
  Dot,
  MiniCard,
  Panel,
  PerguntaDoCartao,
  POLEGAR,
  Selo,
  StarsOutline,
  VISTO,
} from './pecas';

export function Local() {
  const t = useTranslations('featureIllos.local');

  // One option has to look chosen for the row to read as an answer to the question above it. The
  // choice is fixed, and the options don't respond to a press.
  return (
    <Panel tone="bronze">
      <PerguntaDoCartao>{t('q')}</PerguntaDoCartao>
      <View className="flex-row gap-2">
        <Lugar nome={t('casa')} escolhido />
        <Lugar nome={t('hotel')} />
        <Lugar nome={t('espaco')} />
      </View>
      <Caption icon={CADEADO}>{t('cap')}</Caption>
    </Panel>
  );
}

/**
 * An absent escolhido counts as not chosen. Fill and text colour switch together: bronze on a
 * bronze tint when chosen, muted text in an outline when not.
 */
function Lugar({ nome, escolhido }: { nome: string; escolhido?: boolean }) {
  return (
    <View
      className={cn(
        'flex-1 justify-center rounded-full px-3 py-1',
        escolhido ? 'bg-bronze-tint' : 'border border-line',
      )}
    >
      <Text
        className={cn('text-center font-semibold text-2xs', escolhido ? 'text-bronze-ink' : 'text-muted')}
      >
        {nome}
      </Text>
    </View>
  );
}

export function Seguro() {
  const t = useTranslations('featureIllos.seguro');

  // The middle column takes the free width, which pushes the verified label to the end of the row.
  // The dot is 44 wide instead of the default 40.
  return (
    <Panel tone="bronze">
      <View className="mb-3 flex-row items-center gap-3">
        <Dot s={44} visto="accent" />
        <View className="flex-1 gap-1.5">
          <Bar w={96} />
          <Bar w={64} />
        </View>
        <Selo icon={VISTO}>{t('verificado')}</Selo>
      </View>
      <CertBadges verified={['dgert']} />
    </Panel>
  );
}

export function Preco() {
  const t = useTranslations('featureIllos.preco');

  // The amount is a blank bar after the euro sign, so the picture promises no particular price.
  // The dot here has no check mark, because visto is left out.
  return (
    <Panel tone="bronze">
      <MiniCard className="flex-row items-center gap-3">
        <Dot />
        <View className="flex-1 gap-1.5">
          <Bar w={80} />
          <StarsOutline />
        </View>
        <View className="flex-row items-center gap-1 rounded-lg bg-bronze-tint px-2.5 py-1.5">
          <Text className="font-bold text-bronze-ink text-sm">€</Text>
          <View className="h-2 w-6 rounded-full bg-bronze/30" />
        </View>
      </MiniCard>
      <Text className="mt-2.5 text-2xs text-muted">{t('cap')}</Text>
    </Panel>
  );
}

export function Reviews() {
  const t = useTranslations('featureIllos.reviews');

  // A Bar without a width stretches across the card, and the next one stops at 140, like the short
  // last line of a paragraph. On a narrower card max-w-full holds that one to the card's width.
  return (
    <Panel tone="bronze">
      <MiniCard>
        <View className="flex-row items-center justify-between">
          <StarsOutline />
          <Selo icon={POLEGAR}>{t('recomenda')}</Selo>
        </View>
        <View className="mt-2.5 gap-1.5">
          <Bar />
          <Bar w={140} />
        </View>
        <Caption icon={VISTO}>{t('cap')}</Caption>
      </MiniCard>
    </Panel>
  );
}
