import { FilterMode, ImageFormat, MipmapMode, Skia } from '@shopify/react-native-skia';

/** A picture, in base64, as a JPEG whose longer side has this many pixels. What cannot be scaled stays as it is. */
export function scaledDown(base64: string, longerSide: number): string {
  const image = Skia.Image.MakeImageFromEncoded(Skia.Data.fromBase64(base64));
  if (!image) return base64;
  const scale = longerSide / Math.max(image.width(), image.height());
  const [width, height] = [image.width(), image.height()].map((side) => Math.round(side * scale));
  // The colours of a phone's camera, which a plain surface would dull.
  const surface = Skia.Surface.MakeOffscreen(width ?? 0, height ?? 0, { colorSpace: 'display-p3' });
  if (!surface) return base64;

  const canvas = surface.getCanvas();
  canvas.scale(scale, scale);
  canvas.drawImageOptions(image, 0, 0, FilterMode.Linear, MipmapMode.Linear);
  const jpeg = surface.makeImageSnapshot().encodeToBase64(ImageFormat.JPEG, 85);
  // Decoded, a photo takes up to 200 MB.
  image.dispose();
  surface.dispose();
  return jpeg;
}
