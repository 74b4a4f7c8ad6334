import { Image } from 'expo-image';
import { LOGO_ASPECT_RATIO, useLogo } from '@/ui/brand/logos';

export function Logo({ width }: { width: number }) {
  return (
    <Image
      source={useLogo()}
      accessibilityLabel="Quorela"
      contentFit="contain"
      style={{ width, aspectRatio: LOGO_ASPECT_RATIO, alignSelf: 'center' }}
    />
  );
}
