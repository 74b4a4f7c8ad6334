import { StorageApiError } from '@supabase/supabase-js';
import { supabase } from '@/core/backend/supabase';
import type { PickedFile } from '@/platform/files/pickers';
import { readFile } from '@/platform/files/readFile';

export type Bucket = 'avatars' | 'gallery' | 'certificates' | 'feedback';
/** `motivo` is the storage service's reason for refusing the file. A network or server fault has none. */
export type UploadResult = { ok: true } | { ok: false; motivo?: string };

const CACHE_SECONDS = '3600';

/** Never rejects. Without `upsert`, a path that already holds a file is a failure. */
export async function uploadToBucket(
  bucket: Bucket,
  path: string,
  file: PickedFile,
  { upsert = false } = {},
): Promise<UploadResult> {
  try {
    const { error } = await supabase.storage.from(bucket).upload(path, await readFile(file.uri), {
      contentType: file.mimeType,
      upsert,
      cacheControl: CACHE_SECONDS,
    });
    if (error) throw error;
    return { ok: true };
  } catch (error) {
    console.warn('[uploadToBucket]', error);
    const refused = error instanceof StorageApiError && error.status < 500;
    return refused ? { ok: false, motivo: error.message } : { ok: false };
  }
}
