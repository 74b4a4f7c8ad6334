import { Text } from '../Text';
import { cn } from '../theme/classes';

/** A message that screen readers announce as it appears. Draws nothing without one. */
export function ErrorText({ children, className }: { children?: string | null | false; className?: string }) {
  if (!children) return null;
  return (
    <Text role="alert" aria-live="polite" className={cn('text-danger-ink text-sm', className)}>
      {children}
    </Text>
  );
}
