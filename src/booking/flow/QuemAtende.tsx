import { View } from 'react-native';
import { avatarUrl } from '@/core/files/bucketUrls';
import { zonaLegivel } from '@/rules/places/zonaLegivel';
import { Avatar } from '@/ui/Avatar';
import { Text } from '@/ui/Text';
import type { MassagistaAMarcar } from './pedido';

type Massagista = Pick<MassagistaAMarcar, 'full_name' | 'avatar_url' | 'zone'>;

export function QuemAtende({ m, size }: { m: Massagista; size: number }) {
  const zona = zonaLegivel(m.zone);

  return (
    <View className="flex-row items-center gap-3">
      <Avatar url={avatarUrl(m.avatar_url)} name={m.full_name} size={size} />
      <View className="flex-1">
        <Text className="font-display text-base">{m.full_name}</Text>
        {zona ? (
          <Text numberOfLines={1} className="text-caption text-muted">
            {zona}
          </Text>
        ) : null}
      </View>
    </View>
  );
}
