import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Text } from '@/ui/Text';

/** A numbered paragraph of a sheet. */
export function Passo({ numero, children }: { numero: number; children: ReactNode }) {
  return (
    <View className="flex-row gap-3">
      <View className="size-6 items-center justify-center rounded-full bg-primary-tint">
        <Text className="font-bold text-primary-ink text-xs">{numero}</Text>
      </View>
      <View className="flex-1">{children}</View>
    </View>
  );
}
