import { supabase } from '@/core/backend/supabase';

const publicUrl = (bucket: string, path: string) =>
  supabase.storage.from(bucket).getPublicUrl(path).data.publicUrl;

/** Some avatars are stored as a whole address. */
export function avatarUrl(path: string | null | undefined): string | null {
  if (!path) return null;
  return path.startsWith('http') ? path : publicUrl('avatars', path);
}

export function galleryUrl(path: string): string {
  return publicUrl('gallery', path);
}
