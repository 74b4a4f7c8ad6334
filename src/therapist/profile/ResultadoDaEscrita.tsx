import { useTranslations } from '@/core/i18n/useTranslations';
import { ErrorText } from '@/ui/form/ErrorText';
import { Text } from '@/ui/Text';

/**
 * The line under a control that saves by itself, from the `saved` of `useOptimisticValue`. `guardado` is what it says
 * after a success.
 */
export function ResultadoDaEscrita({ saved, guardado }: { saved: boolean | null; guardado: string }) {
  const t = useTranslations('massagistaAreaPessoal');
  if (saved === null) return null;
  if (!saved) return <ErrorText>{t('erroGuardar')}</ErrorText>;
  return (
    <Text role="status" aria-live="polite" className="font-medium text-accent-ink text-sm">
      {guardado}
    </Text>
  );
}
