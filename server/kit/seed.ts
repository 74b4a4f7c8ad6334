import type { Files } from '../embedded/files';
import type { Sql } from './sql';

/** An area's sample data. It runs once per data folder, in one transaction, lowest `order` first. */
export type Seed = {
  order: number;
  run(context: { sql: Sql; files: Files }): Promise<void>;
};

/** Under this folder the public buckets show `server/public/`, so sample pictures need no host. */
export const SAMPLES_FOLDER = 'amostras';

/** The bucket path of a served picture, such as "/rostos/f-01.webp". */
export const samplePicture = (publicPath: string) => `${SAMPLES_FOLDER}${publicPath}`;

/** The item at that place of a list repeated without end: variety without randomness. */
export function cycle<T>(items: readonly T[], index: number): T {
  return items[index % items.length] as T;
}
