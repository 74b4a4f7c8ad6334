import { Image } from 'expo-image';
import { SITE } from '@/marketplace/links';

type Props = { url: string | null; altura: number; raio?: number };

/** An article's cover. One that the product's own site serves may be given by its path alone. */
export function CapaDoArtigo({ url, altura, raio = 12 }: Props) {
  if (!url) return null;

  return (
    <Image
      source={url.startsWith('/') ? SITE + url : url}
      accessibilityLabel=""
      contentFit="cover"
      enforceEarlyResizing
      transition={150}
      style={{ width: '100%', height: altura, borderRadius: raio }}
    />
  );
}
