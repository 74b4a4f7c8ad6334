import { Image } from 'expo-image';
import { View } from 'react-native';
import { settings } from '@/core/settings';

/** A picture of the web host that fills its parent. It takes no pointer, or a browser would drag it away. */
export function Fotografia({ path, onError }: { path: string; onError: () => void }) {
  return (
    <View className="pointer-events-none absolute inset-0">
      <Image
        source={{ uri: settings.webOrigin + path }}
        accessibilityLabel=""
        contentFit="cover"
        transition={150}
        onError={onError}
        style={{ flex: 1 }}
      />
    </View>
  );
}
