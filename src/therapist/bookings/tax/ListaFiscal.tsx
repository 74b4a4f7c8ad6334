import { Children, isValidElement, type ReactNode } from 'react';
import { View } from 'react-native';
import { Card } from '@/ui/Card';
import { cn } from '@/ui/theme/classes';

/** A card of rows with a divider between them. */
export function ListaFiscal({ children }: { children: ReactNode }) {
  return (
    <Card espaco="nenhum" respiro="nenhum">
      {Children.toArray(children)
        .filter(isValidElement)
        .map((linha, posicao) => (
          <View key={linha.key} className={cn('mx-4', posicao > 0 && 'border-line border-t')}>
            {linha}
          </View>
        ))}
    </Card>
  );
}
