import { View } from 'react-native';
import { Text } from '@/ui/Text';

/** A row of equal tiles, each a value over its label. */
export function Numeros({ numeros }: { numeros: readonly [rotulo: string, valor: string | number][] }) {
  return (
    <View className="flex-row gap-1.5">
      {numeros.map(([rotulo, valor]) => (
        <View
          key={rotulo}
          accessible
          className="flex-1 items-center gap-0.5 rounded-tile bg-canvas px-1 py-2.5"
        >
          <Text numberOfLines={1} adjustsFontSizeToFit className="font-display-bold text-lead tabular-nums">
            {valor}
          </Text>
          <Text numberOfLines={2} className="text-center text-2xs text-muted">
            {rotulo}
          </Text>
        </View>
      ))}
    </View>
  );
}
