import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Text } from '@/ui/Text';

/** A labelled group of single-choice chips. */
export function Fichas({ rotulo, children }: { rotulo: string; children: ReactNode }) {
  return (
    <View className="gap-1.5">
      <Text aria-hidden className="font-medium text-sm">
        {rotulo}
      </Text>
      <View role="radiogroup" aria-label={rotulo} className="flex-row flex-wrap gap-2">
        {children}
      </View>
    </View>
  );
}
