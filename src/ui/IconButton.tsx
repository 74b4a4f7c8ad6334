import { Icon } from './icons/Icon';
import type { IconName } from './icons/icons';
import { Pressable, type PressableProps } from './Pressable';
import { cn } from './theme/classes';
import { useTheme } from './theme/ThemeProvider';

interface IconButtonProps extends PressableProps {
  /** What a screen reader says: the button has no text. */
  label: string;
  icon?: IconName;
  iconSize?: number;
  color?: string;
}

/** The round, outlined button of headers and sheets. Shows `icon`, its children, or both. */
export function IconButton({
  label,
  icon,
  iconSize = 16,
  color,
  className,
  children,
  ...rest
}: IconButtonProps) {
  const { tokens } = useTheme();

  return (
    <Pressable
      aria-label={label}
      hitSlop={6}
      {...rest}
      className={cn(
        'size-9 items-center justify-center rounded-full border border-line bg-surface',
        rest.disabled && 'opacity-50',
        className,
      )}
    >
      <Icon name={icon} size={iconSize} color={color ?? tokens.ink} />
      {children}
    </Pressable>
  );
}
