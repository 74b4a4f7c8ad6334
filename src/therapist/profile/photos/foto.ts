/** A row of `massagista_photos`: `path` is in the bucket `gallery`. */
export type MassagistaPhoto = { id: string; path: string };

const MAX_FOTO_BYTES = 5 * 1024 * 1024;

/** A size that the picker does not report passes. */
export function grandeDemais({ size }: { size: number | null }): boolean {
  return (size ?? 0) > MAX_FOTO_BYTES;
}
