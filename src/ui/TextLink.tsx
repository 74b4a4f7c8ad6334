import { type Href, useRouter } from 'expo-router';
import { Pressable } from './Pressable';
import { Text } from './Text';
import { cn } from './theme/classes';
import { useWithArrow } from './useWithArrow';

interface TextLinkProps {
  label: string;
  /** The spoken label, when it should say more than `label`. */
  rotulo?: string;
  href?: Href;
  /** In place of `href`, for a link that does not open a screen. */
  onPress?: () => void;
  /** Ends the text with an arrow in the reading direction. */
  arrow?: boolean;
  className?: string;
}

/** A line of text that opens another screen. */
export function TextLink({ label, rotulo = label, href, onPress, arrow = false, className }: TextLinkProps) {
  const router = useRouter();
  const withArrow = useWithArrow();

  return (
    <Pressable
      role="link"
      aria-label={rotulo}
      semBrilho
      escala={0.98}
      onPress={() => (href ? router.push(href) : onPress?.())}
      className={cn('min-h-11 justify-center self-start', className)}
    >
      <Text className="font-semibold text-primary-ink text-sm">{arrow ? withArrow(label) : label}</Text>
    </Pressable>
  );
}
