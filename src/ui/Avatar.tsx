import { Image } from 'expo-image';
import { View } from 'react-native';
import { Text } from './Text';

interface AvatarProps {
  url?: string | null;
  name?: string | null;
  size?: number;
}

/** A person's round photo, or their initial. Screen readers skip it: the name stands beside it. */
export function Avatar({ url, name, size = 48 }: AvatarProps) {
  const circle = { width: size, height: size, borderRadius: size / 2 };

  if (url) {
    return (
      <View aria-hidden>
        <Image
          source={{ uri: url }}
          accessibilityLabel=""
          contentFit="cover"
          enforceEarlyResizing
          transition={150}
          style={circle}
        />
      </View>
    );
  }

  // By code point: an index would cut an emoji in half.
  const [initial = '?'] = name?.trim() ?? '';
  return (
    <View aria-hidden className="items-center justify-center bg-primary-tint" style={circle}>
      <Text
        allowFontScaling={false}
        className="font-semibold text-primary-ink"
        style={{ fontSize: size * 0.4 }}
      >
        {initial.toUpperCase()}
      </Text>
    </View>
  );
}
