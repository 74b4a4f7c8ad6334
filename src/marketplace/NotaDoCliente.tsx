import { useTranslations } from '@/core/i18n/useTranslations';
import { comPoucasLinhas } from '@/rules/text/comPoucasLinhas';
import { Text } from '@/ui/Text';
import { procurarContactos } from './procurarContactos';

/** What a client wrote to the therapist, unless it leads away from the platform. */
export function NotaDoCliente({ nota }: { nota: string }) {
  const t = useTranslations('massagistaRelampago');
  return (
    <Text className="rounded-xl bg-surface-2 px-3 py-2 text-muted text-sm">
      {procurarContactos(nota).limpo ? `“${comPoucasLinhas(nota, 'nota')}”` : t('notaEscondida')}
    </Text>
  );
}
