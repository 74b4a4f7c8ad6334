import { type Href, useRouter } from 'expo-router';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { Pressable } from './Pressable';
import { Text } from './Text';
import { cn } from './theme/classes';

interface TextLinkProps {
  label: string;
  href: Href;
  /** Ends the text with an arrow in the reading direction. */
  arrow?: boolean;
  className?: string;
}

/** A line of text that opens another screen. */
export function TextLink({ label, href, arrow = false, className }: TextLinkProps) {
  const router = useRouter();
  const { isRtl } = useLocaleControl();

  return (
    <Pressable
      role="link"
      semBrilho
      escala={0.98}
      onPress={() => router.push(href)}
      className={cn('min-h-11 justify-center self-start', className)}
    >
      <Text className="font-semibold text-primary-ink text-sm">
        {arrow ? `${label}\u00a0${isRtl ? '←' : '→'}` : label}
      </Text>
    </Pressable>
  );
}
