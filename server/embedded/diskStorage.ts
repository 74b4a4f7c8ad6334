import { createHash } from 'node:crypto';
import fs from 'node:fs/promises';
import path from 'node:path';
import type { App } from '@supabase/lite';

export type StorageAdapter = NonNullable<App['_storageAdapter']>;

const sha256 = (data: string | Buffer) => createHash('sha256').update(data).digest('hex');
const unsupported = () => Promise.reject(new Error('The local storage does not support this.'));

/**
 * Lite documents a file system adapter but does not export it. Files are named by a hash of their
 * bucket and key, so no key can reach outside the folder.
 */
export function diskStorage(dir: string): StorageAdapter {
  const fileOf = (bucket: string, key: string) => path.join(dir, sha256(`${bucket}/${key}`));

  async function headObject(bucket: string, key: string) {
    const metadata = JSON.parse(await fs.readFile(`${fileOf(bucket, key)}.json`, 'utf8'));
    return { ...metadata, lastModified: new Date(metadata.lastModified) };
  }

  async function deleteObject(bucket: string, key: string) {
    await fs.rm(fileOf(bucket, key), { force: true });
    await fs.rm(`${fileOf(bucket, key)}.json`, { force: true });
  }

  return {
    driver: null,
    headObject,
    deleteObject,
    copyObject: unsupported,
    privateAssetUrl: unsupported,
    async deleteObjects(bucket, keys) {
      for (const key of keys) await deleteObject(bucket, key);
    },
    async getObject(bucket, key) {
      const metadata = await headObject(bucket, key);
      return { httpStatusCode: 200, metadata, body: await fs.readFile(fileOf(bucket, key)) };
    },
    async uploadObject(bucket, key, _version, body, mimetype, cacheControl) {
      const bytes = Buffer.from(await new Response(body as BodyInit).arrayBuffer());
      const metadata = {
        cacheControl,
        mimetype,
        size: bytes.length,
        contentLength: bytes.length,
        eTag: `"${sha256(bytes)}"`,
        lastModified: new Date(),
      };
      await fs.mkdir(dir, { recursive: true });
      await fs.writeFile(fileOf(bucket, key), bytes);
      await fs.writeFile(`${fileOf(bucket, key)}.json`, JSON.stringify(metadata));
      return metadata;
    },
  };
}
