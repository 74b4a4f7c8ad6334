import { View } from 'react-native';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';

export function Etiqueta({ texto, bronze = false }: { texto: string; bronze?: boolean }) {
  return (
    <View
      className={cn(
        'max-w-full self-start rounded-full px-2.5 py-1',
        bronze ? 'bg-bronze-tint' : 'bg-primary-tint',
      )}
    >
      <Text
        numberOfLines={1}
        className={cn('font-semibold text-2xs', bronze ? 'text-bronze-ink' : 'text-primary-ink')}
      >
        {texto}
      </Text>
    </View>
  );
}
