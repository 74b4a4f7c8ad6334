import { readAll } from '@/core/backend/readAll';
import { supabase } from '@/core/backend/supabase';
import { avatarUrl } from '@/core/files/bucketUrls';
import { DEMO } from '@/core/settings';
import { DEMO_MASSAGISTAS } from '@/marketplace/demo/massagistas';
import { escolherRostos, type LinhaDeRosto, type Rosto } from './rostos';

const ROSTOS_COLUNAS = 'id, slug, full_name, avatar_url, zone';

// No limit: it would always leave the same therapists out of the draw.
async function lerLinhas(): Promise<readonly LinhaDeRosto[]> {
  if (DEMO) return DEMO_MASSAGISTAS;
  const todos = supabase.from('massagistas_publicos').select(ROSTOS_COLUNAS, { count: 'exact' });
  return readAll(todos.not('slug', 'is', null), 'id');
}

export async function lerRostos(): Promise<Rosto[]> {
  return escolherRostos(await lerLinhas()).map((rosto) => ({ ...rosto, foto: avatarUrl(rosto.foto) }));
}
