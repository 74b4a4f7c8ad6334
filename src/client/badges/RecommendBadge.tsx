import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Cracha } from '@/ui/badges/Cracha';

const DESTAQUE_A_PARTIR_DE_PCT = 80;

interface RecommendBadgeProps {
  pct: number | null;
  count: number | null | undefined;
  showCount?: boolean;
}

/** The share of reviewers who recommend a person. */
export function RecommendBadge({ pct, count, showCount = false }: RecommendBadgeProps) {
  const t = useTranslations('comum');
  if (!count || pct === null) return null;

  return (
    <View accessible role="img" aria-label={t('recomendamPct', { pct, count })} className="max-w-full">
      <Cracha tom={pct >= DESTAQUE_A_PARTIR_DE_PCT ? 'feito' : 'neutro'} icone="polegarCima">
        {showCount ? t('recomendamCurto', { pct, count }) : `${pct}%`}
      </Cracha>
    </View>
  );
}
