import { View } from 'react-native';
import { Text } from '@/ui/Text';

export function Etiqueta({ texto }: { texto: string }) {
  return (
    <View className="max-w-full self-start rounded-full bg-bronze-tint px-2.5 py-1">
      <Text numberOfLines={1} className="font-semibold text-2xs text-bronze-ink">
        {texto}
      </Text>
    </View>
  );
}
