import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Grupo } from '@/client/more/Grupo';
import type { Arte } from '@/pass/art/arte';
import { Figura } from '@/pass/art/Figura';
import { Card } from '@/ui/Card';
import { Text } from '@/ui/Text';

/** The frame that the cards of the path share. */
export function CartaoDoCaminho({ kicker, children }: { kicker: string; children: ReactNode }) {
  return (
    <Card>
      <Grupo titulo={kicker}>{children}</Grupo>
    </Card>
  );
}

/** A picture beside the card's main figure or sentence. */
export function Destaque({ arte, children }: { arte: Arte; children: ReactNode }) {
  return (
    <View className="flex-row items-center gap-3">
      <Figura arte={arte} tamanho={64} />
      <View className="flex-1 gap-0.5">{children}</View>
    </View>
  );
}

export function NotaDoCaminho({ children }: { children: string }) {
  return <Text className="text-muted text-xs">{children}</Text>;
}
