import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { cn } from './theme/classes';
import { useLargeText } from './theme/textScale';

/** Side by side, or stacked under large system text. The child that fills the row takes `shrink grow`, not `flex-1`. */
export function Row({ className, ...rest }: ComponentProps<typeof View>) {
  const stacked = useLargeText();
  return (
    <View
      {...rest}
      className={cn('flex-row items-center gap-3', className, stacked && 'flex-col items-stretch gap-1.5')}
    />
  );
}
