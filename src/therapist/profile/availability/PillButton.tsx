import { ActivityIndicator, StyleSheet } from 'react-native';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface PillButtonProps {
  label: string;
  onPress: () => void;
  /** The spoken label, when it should say more than `label`. */
  rotulo?: string;
  filled?: boolean;
  /** Low enough for the top bar. */
  compact?: boolean;
  loading?: boolean;
  disabled?: boolean;
}

/** A button as wide as its label, which it keeps while loading. */
export function PillButton({
  label,
  onPress,
  rotulo,
  filled = false,
  compact = false,
  loading = false,
  disabled = false,
}: PillButtonProps) {
  const { tokens } = useTheme();

  return (
    <Pressable
      aria-label={rotulo ?? label}
      aria-busy={loading}
      disabled={disabled || loading}
      redondo={false}
      hitSlop={compact ? 4 : 0}
      onPress={() => onPress()}
      className={cn(
        'items-center justify-center overflow-hidden rounded-full border px-4',
        compact ? 'min-h-9' : 'min-h-11',
        filled ? 'border-primary bg-primary' : 'border-line-input bg-surface',
        disabled && 'opacity-50',
      )}
    >
      <Text className={cn('font-semibold text-sm', filled && 'text-on-primary', loading && 'opacity-0')}>
        {label}
      </Text>
      {loading && (
        <ActivityIndicator
          aria-hidden
          size="small"
          color={filled ? tokens.onPrimary : tokens.primary}
          style={StyleSheet.absoluteFill}
        />
      )}
    </Pressable>
  );
}
