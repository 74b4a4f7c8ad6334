import { View } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** A line that says something is recorded. */
export function Feito({ children }: { children: string }) {
  const { tokens } = useTheme();

  return (
    <View className="flex-row items-center gap-2">
      <Icon name="vistoCirculo" size={18} color={tokens.primaryInk} />
      <Text aria-live="polite" className="flex-1 text-primary-ink text-sm">
        {children}
      </Text>
    </View>
  );
}
