import { View } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** Stands where an anonymous author's portrait would. */
export function DiscoAnonimo({ size }: { size: number }) {
  const { tokens } = useTheme();

  return (
    <View
      className="items-center justify-center rounded-full bg-surface-2"
      style={{ width: size, height: size }}
    >
      <Icon name="pessoa" size={Math.round(size * 0.54)} color={tokens.muted} />
    </View>
  );
}
