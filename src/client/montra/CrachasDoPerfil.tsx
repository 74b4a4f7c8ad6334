import { RecommendBadge } from '@/client/badges/RecommendBadge';
import { SeloDoPasse } from '@/client/badges/SeloDoPasse';
import { useTranslations } from '@/core/i18n/useTranslations';
import { NotaCompacta } from '@/marketplace/card/NotaCompacta';
import { CertBadges } from '@/marketplace/certificates/CertBadges';
import { lerSeloPublico } from '@/pass/api';
import { ratingSummary } from '@/rules/therapist/nota';
import { Cracha, FilaDeCrachas } from '@/ui/badges/Cracha';
import { CrachaDidit } from '@/ui/badges/didit';
import { useAsync } from '@/ui/data/useAsync';
import { Text } from '@/ui/Text';
import type { MontraProps } from './dados';

export function CrachasDoPerfil({ d }: MontraProps) {
  const t = useTranslations();
  const selo = useAsync(
    async (again) => (d.massagistaId ? lerSeloPublico(d.massagistaId, again) : null),
    [d.massagistaId],
  );
  const { stars, hasReviews } = ratingSummary(d.avgRating, d.reviewCount);

  return (
    <FilaDeCrachas>
      {d.identityVerified && <CrachaDidit />}
      <CertBadges verified={d.verifiedCerts} comAjuda />
      {hasReviews && (
        <Cracha>
          <NotaCompacta valor={stars} tamanho={12} classeNumero="font-semibold text-xs" />
          <Text className="text-muted text-xs">{`· ${t('procura.card.avaliacoes', { count: d.reviewCount ?? 0 })}`}</Text>
        </Cracha>
      )}
      <RecommendBadge pct={d.recommendPct} count={d.recommendCount} showCount />
      {d.totalFeitas > 0 && <Cracha>{t('comum.massagensFeitas', { count: d.totalFeitas })}</Cracha>}
      {selo.data && !selo.loading && <SeloDoPasse {...selo.data} />}
      {d.reviewCount === 0 && <Cracha>{t('perfil.novoNaPlataforma')}</Cracha>}
    </FilaDeCrachas>
  );
}
