import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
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
    <View accessible role="img" aria-label={t('notaDe5', { nota })} className="flex-row items-center gap-1">
      <Text className="text-gold" style={{ fontSize: tamanho }}>
        ★
      </Text>
      <Text className={classeNumero}>{nota}</Text>
    </View>
  );
}
