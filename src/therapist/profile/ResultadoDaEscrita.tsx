import { type Outcome, textOfFailure } from '@/core/backend/outcome';
import { useTranslations } from '@/core/i18n/useTranslations';
import { ErrorText } from '@/ui/form/ErrorText';
import { Text } from '@/ui/Text';

/**
 * The line under a control that saves by itself, from the `outcome` of `useOptimisticValue`. `guardado` is what it says
 * after a success.
 */
export function ResultadoDaEscrita({ outcome, guardado }: { outcome: Outcome | null; guardado: string }) {
  const t = useTranslations();
  if (outcome === null) return null;
  if (outcome !== 'done')
    return <ErrorText>{t(textOfFailure(outcome, 'massagistaAreaPessoal.erroGuardar'))}</ErrorText>;
  return (
    <Text role="status" aria-live="polite" className="font-medium text-accent-ink text-sm">
      {guardado}
    </Text>
  );
}
