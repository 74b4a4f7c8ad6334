import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Row } from '@/ui/Row';
import { Text } from '@/ui/Text';

export function Cartao({ titulo, nota, children }: { titulo: string; nota?: string; children: ReactNode }) {
  return (
    <View className="gap-1 rounded-panel border border-line bg-surface p-4">
      <Row className="mb-1 items-baseline">
        <Text role="heading" aria-level={2} className="shrink grow font-display text-body">
          {titulo}
        </Text>
        {nota !== undefined && <Text className="shrink text-2xs text-muted">{nota}</Text>}
      </Row>
      {children}
    </View>
  );
}
