import { View } from 'react-native';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import type { Metal } from './metais';

interface ChipDeMetalProps {
  metal: Metal;
  children: string;
  grande?: boolean;
}

/** A tier's name on a pill of its metal. */
export function ChipDeMetal({ metal, children, grande = false }: ChipDeMetalProps) {
  return (
    <View
      className={cn('rounded-full border', grande ? 'px-3.5 py-1' : 'px-2 py-px')}
      style={{ backgroundColor: metal.medio, borderColor: metal.escuro }}
    >
      <Text
        numberOfLines={1}
        className={cn('font-bold', grande ? 'text-sm' : 'text-2xs')}
        style={{ color: metal.tinta }}
      >
        {children}
      </Text>
    </View>
  );
}
