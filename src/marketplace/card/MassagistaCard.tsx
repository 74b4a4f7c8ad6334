import { router } from 'expo-router';
import { useWindowDimensions, View } from 'react-native';
import { avatarUrl } from '@/core/files/bucketUrls';
import { useTranslations } from '@/core/i18n/useTranslations';
import { CertBadges } from '@/marketplace/certificates/CertBadges';
import { temPreco } from '@/rules/money/prices';
import { zonaLegivel } from '@/rules/places/zonaLegivel';
import { isGender, type MassagistaPublico } from '@/rules/records/massagista';
import { TINTA_DA_PROCURA } from '@/rules/share/paleta';
import { ratingSummary } from '@/rules/therapist/nota';
import { formatDuration } from '@/rules/time/formats';
import { Avatar } from '@/ui/Avatar';
import { Cracha } from '@/ui/badges/Cracha';
import { Card } from '@/ui/Card';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useLargeText } from '@/ui/theme/textScale';
import { Capa } from './Capa';
import { GenderMark } from './GenderMark';
import { NotaCompacta } from './NotaCompacta';
import { ServiceChips } from './ServiceChips';

const MAX_SERVICOS = 3;
const DURACAO_HABITUAL_MIN = 60;
const PRICE_BESIDE_FROM = 390;

/** From the search point. `km` is null when the search has no distance for this therapist. */
export type Distancia = { km: number | null; terra: string | null };

interface MassagistaCardProps {
  m: MassagistaPublico;
  cover?: string | null;
  distancia?: Distancia | null;
}

export function MassagistaCard({ m, cover, distancia }: MassagistaCardProps) {
  const t = useTranslations('procura');
  const isNarrow = useWindowDimensions().width < PRICE_BESIDE_FROM;
  // The same on every card, so that the eye can run down the prices.
  const below = useLargeText() || isNarrow;
  const name = m.full_name ?? t('card.fallbackName');
  const gender = isGender(m.gender) ? m.gender : undefined;
  const zona = zonaLegivel(m.zone);
  const { stars, hasReviews } = ratingSummary(m.avg_rating, m.review_count);

  return (
    <Card
      vidro
      tinta={gender && TINTA_DA_PROCURA[gender]}
      onPress={() => router.push(`/cliente/massagista/${m.id}`)}
    >
      <Capa url={cover} />
      <View className="flex-row items-start gap-3">
        <Avatar url={avatarUrl(m.avatar_url)} name={name} />
        <View className="flex-1 gap-1">
          <View className={below ? 'gap-1.5' : 'flex-row items-start gap-2'}>
            <View className={cn('gap-0.5', !below && 'flex-1')}>
              <View className="flex-row items-center gap-1.5">
                <Text className="shrink font-display text-base">{name}</Text>
                {gender && <GenderMark gender={gender} label={t(`genero.${gender}`)} />}
              </View>
              {zona ? (
                <Text numberOfLines={1} className="text-muted text-sm">
                  {zona}
                </Text>
              ) : null}
            </View>
            <Preco m={m} below={below} />
          </View>
          {distancia && <CrachaDaDistancia {...distancia} />}
          {hasReviews && (
            <View className="flex-row flex-wrap items-center gap-x-1">
              <NotaCompacta valor={stars} />
              <Text className="text-muted text-xs">{`· ${t('card.avaliacoes', { count: m.review_count })}`}</Text>
            </View>
          )}
        </View>
      </View>
      {m.headline ? (
        <Text numberOfLines={2} className="text-sm">
          {m.headline}
        </Text>
      ) : null}
      <ServiceChips services={m.services} max={MAX_SERVICOS} />
      <CertBadges verified={m.verified_certs} />
    </Card>
  );
}

function CrachaDaDistancia({ km, terra }: Distancia) {
  const t = useTranslations('procura');
  return (
    <Cracha tom="confirmado" icone="pin" tamanho="sm">
      {km === null ? t('semDistancia') : t('aQuantosKm', { km: Math.round(km), terra: terra ?? '' })}
    </Cracha>
  );
}

function Preco({ m, below }: { m: MassagistaPublico; below: boolean }) {
  const t = useTranslations('procura');

  if (!temPreco(m.price_eur)) {
    return (
      <View
        className={cn(
          'self-start rounded-full border border-ink/10 bg-surface-2 px-2.5 py-1',
          !below && 'max-w-24',
        )}
      >
        <Text className="text-center text-2xs text-muted">{t('card.aPreparar')}</Text>
      </View>
    );
  }

  return (
    <View className={cn('gap-1', below ? 'flex-row items-center' : 'items-end')}>
      <Text className="text-2xs text-muted">{t('card.aPartirDe')}</Text>
      <View className="rounded-full bg-primary-tint px-2.5 py-1">
        <Text className="font-semibold text-primary-ink text-xs">
          {`${m.price_eur} € · ${formatDuration(m.min_price_duration ?? DURACAO_HABITUAL_MIN)}`}
        </Text>
      </View>
    </View>
  );
}
