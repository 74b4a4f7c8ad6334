import { AlphaType, ColorType, FilterMode, ImageFormat, MipmapMode, Skia } from '@shopify/react-native-skia';

const OPAQUE = 255;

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
  const scaled = surface.makeImageSnapshot();
  // Decoded, a photo takes up to 200 MB. Where they are missing nothing is drawn, and only the empty picture tells.
  const corner = { width: 1, height: 1, colorType: ColorType.RGBA_8888, alphaType: AlphaType.Unpremul };
  const isDrawn = scaled.readPixels(0, 0, corner)?.[3] === OPAQUE;
  const jpeg = isDrawn && scaled.encodeToBase64(ImageFormat.JPEG, 85);
  image.dispose();
  surface.dispose();
  return jpeg || base64;
}
