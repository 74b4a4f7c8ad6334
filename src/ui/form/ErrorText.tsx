import { useIntoView } from '../screen/RevealingScrollView';
import { Text } from '../Text';
import { cn } from '../theme/classes';

interface ErrorTextProps {
  children?: string | null | false;
  className?: string;
  /** Does not scroll into view: for a remark that follows what is being typed, maybe far from here. */
  still?: boolean;
}

/** A message that is announced and scrolled into view as it appears. Draws nothing without one. */
export function ErrorText({ children, className, still = false }: ErrorTextProps) {
  const ref = useIntoView(!still && children);
  if (!children) return null;
  return (
    <Text ref={ref} role="alert" aria-live="polite" className={cn('text-danger-ink text-sm', className)}>
      {children}
    </Text>
  );
}
