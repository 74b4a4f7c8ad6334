import { useTranslations } from '@/core/i18n/useTranslations';
import { EmptyHint } from '@/ui/data/EmptyHint';
import { ScreenError } from '@/ui/data/ScreenError';
import type { AsyncState } from '@/ui/data/useAsync';

/** What stands in place of a flash booking that is loading, could not be read or does not exist. */
export function SemMarcacao<T>({ leitura }: { leitura: AsyncState<T> }) {
  const t = useTranslations('massagistaRelampago.aceite');
  if (leitura.data) return <EmptyHint icon="relampago" title={t('naoEncontrado')} />;
  return leitura.error ? <ScreenError onRetry={leitura.reload} /> : null;
}
