import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { formatNota } from '@/rules/therapist/nota';
import { Text } from '@/ui/Text';

const ESTRELAS = [1, 2, 3, 4, 5];
const OPACIDADES = [1, 0.55, 0.2];

function opacidade(falta: number): number {
  if (falta <= 0.25) return 1;
  return falta <= 0.75 ? 0.55 : 0.2;
}

export function StarRating({ value, size = 15, label }: { value: number; size?: number; label?: string }) {
  const t = useTranslations('review');
  const { locale } = useLocaleControl();

  return (
    <View
      accessible
      role="img"
      aria-label={label ?? t('notaDe5', { nota: formatNota(value, locale) })}
      className="flex-row"
    >
      {OPACIDADES.map((opacity) => {
        const estrelas = ESTRELAS.filter((estrela) => opacidade(estrela - value) === opacity);
        if (estrelas.length === 0) return null;
        return (
          <Text key={opacity} className="text-gold tracking-[2px]" style={{ fontSize: size, opacity }}>
            {'★'.repeat(estrelas.length)}
          </Text>
        );
      })}
    </View>
  );
}
