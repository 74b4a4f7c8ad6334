import { Image } from 'expo-image';
import type { Arte } from './arte';

/** One of the pass's pictures, fitted in a square. The text beside it carries the meaning. */
export function Figura({ arte, tamanho }: { arte: Arte; tamanho: number }) {
  return (
    <Image
      aria-hidden
      accessibilityLabel=""
      source={arte}
      contentFit="contain"
      style={{ width: tamanho, height: tamanho }}
    />
  );
}
