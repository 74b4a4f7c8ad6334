import { useTranslations } from '@/core/i18n/useTranslations';
import { Text } from '@/ui/Text';
import { tempoQueFalta } from './oferta';

export function PrazoDeResposta({ ate, agoraMs }: { ate: string; agoraMs: number }) {
  const t = useTranslations('estadoMarcacao');
  const falta = tempoQueFalta(ate, agoraMs);
  if (!falta) return null;

  return <Text className="font-medium text-bronze-ink text-xs">{t(falta.key, { n: falta.n })}</Text>;
}
