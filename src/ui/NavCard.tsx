import { Image, type ImageProps } from 'expo-image';
import { type Href, router } from 'expo-router';
import { View } from 'react-native';
import { Card } from './Card';
import { Chevron } from './icons/Chevron';
import { Icon } from './icons/Icon';
import type { IconName } from './icons/icons';
import { Text } from './Text';
import { useTheme } from './theme/ThemeProvider';

interface NavCardProps {
  icon: IconName;
  /** A picture shown in place of the icon. */
  arte?: ImageProps['source'];
  title: string;
  subtitle?: string;
  href?: Href;
  /** Wins over `href`. */
  onPress?: () => void;
}

/** A row of a menu that leads to another screen. */
export function NavCard({ icon, arte, title, subtitle, href, onPress }: NavCardProps) {
  const { tokens } = useTheme();

  function open() {
    if (onPress) onPress();
    else if (href) router.push(href);
  }

  return (
    <Card linha aria-label={subtitle ? `${title}, ${subtitle}` : title} onPress={open}>
      <View
        aria-hidden
        className="size-10.5 items-center justify-center self-start rounded-[13px] bg-surface-2"
      >
        {arte ? (
          <Image source={arte} contentFit="contain" style={{ width: 36, height: 36 }} />
        ) : (
          <Icon name={icon} size={21} color={tokens.primary} />
        )}
      </View>
      <View className="min-w-0 flex-1 gap-0.5">
        <Text className="font-display text-base">{title}</Text>
        {subtitle ? (
          <Text numberOfLines={3} className="text-muted text-sm leading-snug">
            {subtitle}
          </Text>
        ) : null}
      </View>
      <Chevron color={tokens.lineInput} />
    </Card>
  );
}
