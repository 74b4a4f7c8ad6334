import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { serviceLabel } from '@/rules/services/textos';
import { Text } from '@/ui/Text';

// Without the outline a chip vanishes into a tinted card in the light theme.
const CHIP = 'rounded-full border border-ink/10 bg-surface-2 px-2.25 py-0.75';

interface ServiceChipsProps {
  services: readonly string[] | null | undefined;
  /** Beyond this many, the rest are only counted. */
  max?: number;
}

export function ServiceChips({ services, max }: ServiceChipsProps) {
  const { locale } = useLocaleControl();
  if (!services?.length) return null;
  const shown = max ? services.slice(0, max) : services;
  const leftOver = services.length - shown.length;

  return (
    <View className="flex-row flex-wrap gap-1.5">
      {shown.map((slug) => (
        <View key={slug} className={CHIP}>
          <Text className="text-ink text-xs">{serviceLabel(slug, locale)}</Text>
        </View>
      ))}
      {leftOver > 0 && (
        <View className={CHIP}>
          <Text className="text-muted text-xs">{`+${leftOver}`}</Text>
        </View>
      )}
    </View>
  );
}
