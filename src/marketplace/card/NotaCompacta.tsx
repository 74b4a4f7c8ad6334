import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { spokenAs } from '@/platform/accessibility/spokenAs';
import { formatNota } from '@/rules/therapist/nota';
import { Text } from '@/ui/Text';

interface NotaCompactaProps {
  valor: number;
  /** The font size of the star. */
  tamanho?: number;
  classeNumero?: string;
}

export function NotaCompacta({
  valor,
  tamanho = 14,
  classeNumero = 'font-medium text-ink text-sm',
}: NotaCompactaProps) {
  const t = useTranslations('review');
  const { locale } = useLocaleControl();
  const nota = formatNota(valor, locale);

  return (
    <View {...spokenAs(t('notaDe5', { nota }))} className="flex-row items-center gap-1">
      <Text aria-hidden className="text-gold" style={{ fontSize: tamanho }}>
        ★
      </Text>
      <Text aria-hidden className={classeNumero}>
        {nota}
      </Text>
    </View>
  );
}
