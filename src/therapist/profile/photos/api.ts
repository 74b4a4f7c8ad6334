import { gone, outcomeOf } from '@/core/backend/outcome';
import { supabase } from '@/core/backend/supabase';
import { avatarUrl } from '@/core/files/bucketUrls';
import { extOf, shortId } from '@/core/files/fileNames';
import { uploadToBucket } from '@/core/files/uploadToBucket';
import type { PickedFile } from '@/platform/files/pickers';
import type { MassagistaPhoto } from './foto';

/** A file left behind does no harm, so a failure here is not reported. */
const apagarFicheiro = (path: string) => supabase.storage.from('gallery').remove([path]);

/** The new photo's address, or null when it failed. */
export async function guardarAvatar(userId: string, file: PickedFile): Promise<string | null> {
  const path = `${userId}/${Date.now()}.${extOf(file, 'jpg')}`;
  if (!(await uploadToBucket('avatars', path, file, { upsert: true })).ok) return null;
  const url = avatarUrl(path);
  const perfis = supabase.from('profiles');
  const desfecho = await outcomeOf(perfis.update({ avatar_url: url }).eq('id', userId), () =>
    perfis.select('id').eq('id', userId).like('avatar_url', `%${path}`).maybeSingle(),
  );
  return desfecho === 'done' ? url : null;
}

export async function juntarFoto(
  userId: string,
  file: PickedFile,
): Promise<MassagistaPhoto | 'cheia' | 'falhou'> {
  const path = `${userId}/${shortId()}.${extOf(file, 'jpg')}`;
  if (!(await uploadToBucket('gallery', path, file)).ok) return 'falhou';
  const fotos = () => supabase.from('massagista_photos');
  const { data, error } = await fotos().insert({ massagista_id: userId, path }).select('id, path').single();
  if (data) return data;

  // Only the reply may have been lost, so the file stays unless the row is known to be missing.
  const relida = await fotos().select('id, path').eq('path', path).maybeSingle();
  if (relida.data) return relida.data;
  if (!relida.error) await apagarFicheiro(path);
  return error?.message?.includes('galeria_cheia') ? 'cheia' : 'falhou';
}

/** The row goes first, so that no row is ever left pointing at a missing file. */
export async function removerFoto({ id, path }: MassagistaPhoto): Promise<boolean> {
  const fotos = supabase.from('massagista_photos');
  const foto = () => fotos.select('id').eq('id', id).maybeSingle();
  if ((await outcomeOf(fotos.delete().eq('id', id), gone(foto))) !== 'done') return false;
  await apagarFicheiro(path);
  return true;
}
