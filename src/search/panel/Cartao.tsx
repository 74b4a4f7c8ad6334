import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Text } from '@/ui/Text';

export function Cartao({ titulo, nota, children }: { titulo: string; nota?: string; children: ReactNode }) {
  return (
    <View className="gap-1 rounded-panel border border-line bg-surface p-4">
      <View className="mb-1 flex-row items-baseline gap-3">
        <Text role="heading" aria-level={2} className="flex-1 font-display text-body">
          {titulo}
        </Text>
        {nota !== undefined && (
          <Text numberOfLines={1} className="max-w-[45%] text-2xs text-muted">
            {nota}
          </Text>
        )}
      </View>
      {children}
    </View>
  );
}
