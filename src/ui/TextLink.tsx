import { type Href, useRouter } from 'expo-router';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { Pressable } from './Pressable';
import { Text } from './Text';
import { cn } from './theme/classes';

interface TextLinkProps {
  label: string;
  href?: Href;
  /** In place of `href`, for a link that does not open a screen. */
  onPress?: () => void;
  /** Ends the text with an arrow in the reading direction. */
  arrow?: boolean;
  className?: string;
}

/** A line of text that opens another screen. */
export function TextLink({ label, href, onPress, arrow = false, className }: TextLinkProps) {
  const router = useRouter();
  const { isRtl } = useLocaleControl();

  return (
    <Pressable
      role="link"
      aria-label={label}
      semBrilho
      escala={0.98}
      onPress={() => (href ? router.push(href) : onPress?.())}
      className={cn('min-h-11 justify-center self-start', className)}
    >
      <Text className="font-semibold text-primary-ink text-sm">
        {arrow ? `${label}\u00a0${isRtl ? '←' : '→'}` : label}
      </Text>
    </Pressable>
  );
}
