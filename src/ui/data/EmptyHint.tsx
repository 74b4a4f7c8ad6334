import { View } from 'react-native';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/icons';
import { Text } from '../Text';
import { useTheme } from '../theme/ThemeProvider';

export function EmptyHint({ icon, title, body }: { icon: IconName; title: string; body?: string }) {
  const { tokens } = useTheme();

  return (
    <View className="mt-12 items-center gap-3 px-6">
      <Icon name={icon} size={38} color={tokens.muted} />
      <Text className="text-center font-display text-lg">{title}</Text>
      {body ? <Text className="text-center text-muted text-sm">{body}</Text> : null}
    </View>
  );
}
