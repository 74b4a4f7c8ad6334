import { View } from 'react-native';
import { ReviewThumb } from '@/client/badges/ReviewThumb';
import { StarRating } from '@/client/badges/StarRating';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import type { MassagistaReviewPublico } from '@/rules/records/massagista';
import { formatNota } from '@/rules/therapist/nota';
import { formatReviewDate } from '@/rules/time/formats';
import { Caixa } from '@/ui/Caixa';
import { Row } from '@/ui/Row';
import { Text } from '@/ui/Text';
import { Section } from './Section';

export function Avaliacoes({ reviews }: { reviews: MassagistaReviewPublico[] }) {
  const t = useTranslations('perfil');
  const { locale } = useLocaleControl();

  return (
    <Section title={t('avaliacoes')}>
      {reviews.length === 0 && <Text className="text-muted text-sm">{t('semAvaliacoes')}</Text>}
      {reviews.map(({ id, rating, recommend, comment, created_at, author_first_name }) => (
        <Caixa key={id} respiro="justo">
          <Row className="gap-2">
            <View className="shrink grow flex-row flex-wrap items-center gap-x-2 gap-y-1">
              {rating ? (
                <>
                  <StarRating value={rating} size={13} />
                  <Text aria-hidden className="font-semibold text-caption">
                    {formatNota(rating, locale)}
                  </Text>
                </>
              ) : null}
              <ReviewThumb recommend={recommend} />
            </View>
            <Text className="shrink-0 text-muted text-xs">{formatReviewDate(created_at, locale)}</Text>
          </Row>
          {comment ? <Text className="text-sm">{comment}</Text> : null}
          <Text className="font-medium text-muted text-xs">{author_first_name || t('clienteFallback')}</Text>
        </Caixa>
      ))}
    </Section>
  );
}
