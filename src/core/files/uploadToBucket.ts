import { StorageApiError } from '@supabase/supabase-js';
import { supabase } from '@/core/backend/supabase';
import type { PickedFile } from '@/platform/files/pickers';
import { readFile } from '@/platform/files/readFile';

export type Bucket = 'avatars' | 'gallery' | 'certificates' | 'feedback';
/** `motivo` is the storage service's reason for refusing the file. A network or server fault has none. */
export type UploadResult = { ok: true } | { ok: false; motivo?: string };

const CACHE_SECONDS = '3600';

const JA_LA_ESTA = '409';
/** Whoever sends it is refused, as after their session has ended, and not the file. */
const SEM_ACESSO = '403';

/** Never rejects. Every file needs a path of its own: one that is there already came with a try whose reply was lost. */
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
    if (error && !(error instanceof StorageApiError && error.statusCode === JA_LA_ESTA)) throw error;
    return { ok: true };
  } catch (error) {
    console.warn('[uploadToBucket]', error);
    const refused = error instanceof StorageApiError && error.status < 500 && error.statusCode !== SEM_ACESSO;
    return refused ? { ok: false, motivo: error.message } : { ok: false };
  }
}
