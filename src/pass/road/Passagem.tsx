import { View } from 'react-native';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { ALTURA_DA_PASSAGEM } from './geometria';

/** A level without rewards: a numbered circle on the track. */
export function Passagem({ nivel, atingido }: { nivel: number; atingido: boolean }) {
  return (
    <View className="items-center justify-center" style={{ height: ALTURA_DA_PASSAGEM }}>
      <View
        className={cn(
          'size-7 items-center justify-center rounded-full border-2',
          atingido ? 'border-primary bg-primary' : 'border-line bg-surface',
        )}
      >
        <Text
          allowFontScaling={false}
          className={cn('font-bold text-2xs', atingido ? 'text-on-primary' : 'text-muted')}
        >
          {nivel}
        </Text>
      </View>
    </View>
  );
}
