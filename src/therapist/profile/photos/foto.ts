import type { Row } from '@/rules/records/database';

/** A row of `massagista_photos`: `path` is in the bucket `gallery`. */
export type MassagistaPhoto = Row<'massagista_photos', 'id' | 'path'>;

const MAX_FOTO_BYTES = 5 * 1024 * 1024;

/** A size that the picker does not report passes. */
export function grandeDemais({ size }: { size: number | null }): boolean {
  return (size ?? 0) > MAX_FOTO_BYTES;
}
