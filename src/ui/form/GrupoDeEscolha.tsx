import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Text } from '../Text';

type GrupoProps = { rotulo: string; nota?: string; children: ReactNode };

/** A labelled row of radio pills. */
export function GrupoDeEscolha({ rotulo, nota, children }: GrupoProps) {
  return (
    <View className="gap-2">
      <Text aria-hidden className="font-medium text-sm">
        {rotulo}
      </Text>
      <View role="radiogroup" aria-label={rotulo} className="flex-row flex-wrap gap-2">
        {children}
      </View>
      {nota ? <Text className="text-caption text-muted">{nota}</Text> : null}
    </View>
  );
}
