import { useTranslations } from '@/core/i18n/useTranslations';
import { Text } from '@/ui/Text';
import { minutosDeLeitura } from './leitura';

/** An article's date, and how long it takes to read. */
export function TempoDeLeitura({ data, corpo }: { data: string; corpo: string }) {
  const t = useTranslations('comunidade');
  return (
    <Text className="text-muted text-xs">{`${data} · ${t('minutos', { min: minutosDeLeitura(corpo) })}`}</Text>
  );
}
