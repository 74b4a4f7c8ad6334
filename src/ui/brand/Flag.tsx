import { Image } from 'expo-image';
import br from 'flag-icons/flags/4x3/br.svg';
import cn from 'flag-icons/flags/4x3/cn.svg';
import de from 'flag-icons/flags/4x3/de.svg';
import es from 'flag-icons/flags/4x3/es.svg';
import fr from 'flag-icons/flags/4x3/fr.svg';
import gb from 'flag-icons/flags/4x3/gb.svg';
import it from 'flag-icons/flags/4x3/it.svg';
import jp from 'flag-icons/flags/4x3/jp.svg';
import nl from 'flag-icons/flags/4x3/nl.svg';
import pl from 'flag-icons/flags/4x3/pl.svg';
import pt from 'flag-icons/flags/4x3/pt.svg';
import ru from 'flag-icons/flags/4x3/ru.svg';
import sa from 'flag-icons/flags/4x3/sa.svg';
import { View } from 'react-native';
import type { Locale } from '@/rules/locales';
import { Icon } from '../icons/Icon';
import { useTheme } from '../theme/ThemeProvider';

const FLAGS: Partial<Record<Locale, number>> = {
  pt,
  es,
  fr,
  de,
  it,
  nl,
  pl,
  ru,
  zh: cn,
  ja: jp,
  ar: sa,
  en: gb,
  'pt-BR': br,
};

/** A language's flag, or a globe when it has none. Pictures, since not every system draws flag emoji. */
export function Flag({ locale, width }: { locale: Locale; width: number }) {
  const { tokens } = useTheme();
  const flag = FLAGS[locale];

  return (
    <View aria-hidden className="items-center" style={{ width }}>
      {flag ? (
        <Image source={flag} style={{ width, height: width * 0.75, borderRadius: width / 7 }} />
      ) : (
        <Icon name="globo" size={width * 0.9} color={tokens.muted} />
      )}
    </View>
  );
}
