import { Icon } from '@/ui/icons/Icon';
import { Pressable, type PressableProps } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { MAIS } from '../sinais';

/** A chip that adds something to the menu. */
export function FichaDeJuntar({ children, className, ...press }: PressableProps & { children: string }) {
  const { tokens } = useTheme();

  return (
    <Pressable
      redondo={false}
      {...press}
      className={cn(
        'min-h-11 max-w-full flex-row items-center gap-1.5 self-start overflow-hidden rounded-full border border-line-input bg-surface ps-3 pe-3.5',
        className,
      )}
    >
      <Icon def={MAIS} size={15} strokeWidth={2.4} color={tokens.primaryInk} />
      <Text className="shrink font-medium text-sm">{children}</Text>
    </Pressable>
  );
}
