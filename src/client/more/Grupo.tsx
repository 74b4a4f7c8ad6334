import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Text } from '@/ui/Text';

/** A titled group of a menu screen. */
export function Grupo({ titulo, children }: { titulo: string; children: ReactNode }) {
  return (
    <View className="gap-3">
      <Text
        role="heading"
        aria-level={2}
        className="font-semibold text-primary-ink text-xs uppercase tracking-wider"
      >
        {titulo}
      </Text>
      {children}
    </View>
  );
}
