import type * as Native from './withoutPosition';

const QUALITY = 0.85;

export const PICKER_EXTRAS: typeof Native.PICKER_EXTRAS = {};

/** A browser picks the original itself. Drawn on a canvas it comes out upright, with nothing but its pixels. */
export const withoutPosition: typeof Native.withoutPosition = async ({ uri, mimeType }) => {
  const bitmap = await createImageBitmap(await (await fetch(uri)).blob());
  const canvas = new OffscreenCanvas(bitmap.width, bitmap.height);
  canvas.getContext('2d')?.drawImage(bitmap, 0, 0);
  const keepsType = mimeType === 'image/png' || mimeType === 'image/webp';
  const blob = await canvas.convertToBlob({ type: keepsType ? mimeType : 'image/jpeg', quality: QUALITY });
  return { uri: URL.createObjectURL(blob), mimeType: blob.type, size: blob.size };
};
