import type { ReactNode } from 'react';
import { Platform, View } from 'react-native';

/** Drains the colour of what it holds. Give it an opaque, clipped parent: on iOS it greys all of that parent. */
export function Greyscale({ children, contrast = 1 }: { children: ReactNode; contrast?: number }) {
  if (Platform.OS !== 'ios') {
    return <View style={{ filter: `grayscale(1) contrast(${contrast})` }}>{children}</View>;
  }

  // iOS has no grayscale filter, but it can blend: a grey veil takes the saturation away.
  return (
    <>
      <View style={{ opacity: contrast }}>{children}</View>
      <View className="absolute inset-0" style={{ backgroundColor: 'gray', mixBlendMode: 'saturation' }} />
    </>
  );
}
