import type { Intention } from '@/core/backend/intentions';
import { type Failure, gone, type Outcome, outcomeOf } from '@/core/backend/outcome';
import { supabase } from '@/core/backend/supabase';
import { avatarUrl } from '@/core/files/bucketUrls';
import { extOf } from '@/core/files/fileNames';
import { uploadToBucket } from '@/core/files/uploadToBucket';
import type { PickedFile } from '@/platform/files/pickers';
import type { MassagistaPhoto } from './foto';

/** A file left behind does no harm, so a failure here is not reported. */
const apagarFicheiro = (path: string) => supabase.storage.from('gallery').remove([path]);

/** Gives the new photo's address, or how it failed. */
export async function guardarAvatar(
  userId: string,
  file: PickedFile,
): Promise<{ avatar: string | null } | Failure> {
  const path = `${userId}/${Date.now()}.${extOf(file, 'jpg')}`;
  if (!(await uploadToBucket('avatars', path, file, { upsert: true })).ok) return 'failed';
  const avatar = avatarUrl(path);
  const perfis = supabase.from('profiles');
  const desfecho = await outcomeOf(perfis.update({ avatar_url: avatar }).eq('id', userId), () =>
    perfis.select('id').eq('id', userId).like('avatar_url', `%${path}`).maybeSingle(),
  );
  return desfecho === 'done' ? { avatar } : desfecho;
}

export async function juntarFoto(
  intencao: Intention,
  userId: string,
  file: PickedFile,
): Promise<MassagistaPhoto | 'cheia' | Failure> {
  const path = `${userId}/${intencao.key}.${extOf(file, 'jpg')}`;
  if (!(await uploadToBucket('gallery', path, file, { upsert: true })).ok) return 'failed';
  const fotos = () => supabase.from('massagista_photos');
  const { data, error } = await fotos().insert({ massagista_id: userId, path }).select('id, path').single();
  const cheia = error?.message?.includes('galeria_cheia');

  // Only the reply may have been lost, so the file stays unless the row is known to be missing.
  const lida = data ? { data } : await fotos().select('id, path').eq('path', path).maybeSingle();
  if (!lida.data && lida.error && !cheia) return 'unknown';
  intencao.end();
  if (lida.data) return lida.data;
  await apagarFicheiro(path);
  return cheia ? 'cheia' : 'failed';
}

/** The row goes first, so that no row is ever left pointing at a missing file. */
export async function removerFoto({ id, path }: MassagistaPhoto): Promise<Outcome> {
  const fotos = supabase.from('massagista_photos');
  const foto = () => fotos.select('id').eq('id', id).maybeSingle();
  const desfecho = await outcomeOf(fotos.delete().eq('id', id), gone(foto));
  if (desfecho === 'done') await apagarFicheiro(path);
  return desfecho;
}
