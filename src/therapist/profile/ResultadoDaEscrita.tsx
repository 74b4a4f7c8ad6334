import { useTranslations } from '@/core/i18n/useTranslations';
import { ErrorText } from '@/ui/form/ErrorText';
import { Text } from '@/ui/Text';

export type Resultado = 'guardado' | 'falhou' | null;

/** The line under a control that saves by itself. `guardado` is what it says after a success. */
export function ResultadoDaEscrita({ resultado, guardado }: { resultado: Resultado; guardado: string }) {
  const t = useTranslations('massagistaAreaPessoal');
  if (!resultado) return null;
  if (resultado === 'falhou') return <ErrorText>{t('erroGuardar')}</ErrorText>;
  return (
    <Text role="status" aria-live="polite" className="font-medium text-accent-ink text-sm">
      {guardado}
    </Text>
  );
}
