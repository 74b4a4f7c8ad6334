import { Children, type ReactNode } from 'react';
import { View } from 'react-native';

/** Its children in equal columns. */
export function LadoALado({ children }: { children: ReactNode }) {
  return (
    <View className="flex-row items-end gap-2.5">
      {Children.map(children, (child) => (
        <View className="flex-1">{child}</View>
      ))}
    </View>
  );
}
