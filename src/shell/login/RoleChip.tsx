import { View } from 'react-native';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';

type Props = {
  label: string;
  /** Six hex digits, so that an alpha byte can follow. */
  color: string;
  /** The shade of `color` that reads as text. */
  ink: string;
  selected: boolean;
  onPress: () => void;
};

export function RoleChip({ label, color, ink, selected, onPress }: Props) {
  return (
    <Pressable
      role="radio"
      aria-checked={selected}
      aria-label={label}
      hitSlop={6}
      onPress={onPress}
      redondo={false}
      className="flex-row items-center gap-2 overflow-hidden rounded-full border px-4 py-2"
      style={{
        borderColor: selected ? color : `${color}44`,
        backgroundColor: selected ? `${color}1f` : 'transparent',
      }}
    >
      <View className="size-2.5 rounded-full" style={{ backgroundColor: selected ? color : `${color}55` }} />
      <Text className="font-semibold text-sm" style={selected && { color: ink }}>
        {label}
      </Text>
    </Pressable>
  );
}
