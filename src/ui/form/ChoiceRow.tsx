import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Icon } from '../icons/Icon';
import { Pressable } from '../Pressable';
import { Text } from '../Text';
import { cn } from '../theme/classes';
import { useTheme } from '../theme/ThemeProvider';

interface RowProps {
  label: string;
  hint?: string;
  checked: boolean;
  disabled?: boolean;
}

export function CheckboxRow({ onChange, ...row }: RowProps & { onChange: (checked: boolean) => void }) {
  const { tokens } = useTheme();

  return (
    <ChoiceRow {...row} role="checkbox" onPress={() => onChange(!row.checked)}>
      <View className={cn(MARK, 'rounded-md', row.checked && 'border-primary bg-primary')}>
        {row.checked && <Icon name="visto" size={14} strokeWidth={3} color={tokens.onPrimary} />}
      </View>
    </ChoiceRow>
  );
}

/** One of several. Put them in a `View` with `role="radiogroup"`. */
export function RadioRow({ onSelect, ...row }: RowProps & { onSelect: () => void }) {
  return (
    <ChoiceRow {...row} role="radio" onPress={() => onSelect()}>
      <View className={cn(MARK, 'rounded-full', row.checked && 'border-primary')}>
        {row.checked && <View className="size-3 rounded-full bg-primary" />}
      </View>
    </ChoiceRow>
  );
}

const MARK = 'size-5.5 items-center justify-center border-[1.5px] border-line-input bg-surface';

interface ChoiceRowProps extends RowProps {
  role: 'checkbox' | 'radio';
  onPress: () => void;
  children: ReactNode;
}

function ChoiceRow({ label, hint, checked, children, ...press }: ChoiceRowProps) {
  return (
    <Pressable
      {...press}
      aria-label={label}
      aria-checked={checked}
      accessibilityHint={hint}
      escala={0.99}
      semBrilho
      className={cn('flex-row gap-3 py-2.75', press.disabled && 'opacity-50')}
    >
      {children}
      <View className="flex-1 gap-0.5">
        <Text className="text-body">{label}</Text>
        {hint ? <Text className="text-caption text-muted">{hint}</Text> : null}
      </View>
    </Pressable>
  );
}
