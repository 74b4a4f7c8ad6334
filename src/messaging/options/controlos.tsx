import { View } from 'react-native';
import { Carregando } from '@/ui/data/Carregando';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface ControloProps {
  label: string;
  disabled: boolean;
  onPress: () => unknown;
}

/** A row of the sheet. `className` styles its text. */
export function Entrada({ label, className, ...press }: ControloProps & { className?: string }) {
  return (
    <Pressable {...press} escala={0.99} className="min-h-12 justify-center rounded-xl px-2">
      <Text className={cn('font-medium text-base', className)}>{label}</Text>
    </Pressable>
  );
}

export function Motivo({ label, checked, ...press }: ControloProps & { checked: boolean }) {
  return (
    <Pressable
      {...press}
      role="radio"
      aria-checked={checked}
      escala={0.99}
      className={cn('min-h-11 flex-row items-center gap-3 rounded-xl px-3', checked && 'bg-primary-tint')}
    >
      <View
        className={cn(
          'size-4.5 items-center justify-center rounded-full border-2',
          checked ? 'border-primary' : 'border-line-input',
        )}
      >
        {checked && <View className="size-2 rounded-full bg-primary" />}
      </View>
      <Text className={cn('flex-1 text-body', checked && 'font-medium text-primary-ink')}>{label}</Text>
    </Pressable>
  );
}

export function BotaoDePerigo({ label, busy, disabled, onPress }: ControloProps & { busy: boolean }) {
  const { tokens } = useTheme();

  return (
    <Pressable
      aria-label={label}
      aria-busy={busy}
      tato="forte"
      disabled={disabled}
      onPress={onPress}
      className={cn(
        'min-h-12 items-center justify-center rounded-full px-5',
        disabled ? 'bg-surface-2' : 'bg-danger',
      )}
    >
      {busy ? (
        <Carregando size="small" color={tokens.muted} />
      ) : (
        <Text className={cn('font-semibold text-base', disabled ? 'text-muted' : 'text-on-danger')}>
          {label}
        </Text>
      )}
    </Pressable>
  );
}
