import { getJson } from '@/core/backend/postJson';
import { supabase } from '@/core/backend/supabase';
import { type Again, recoverAtFirst } from '@/core/failures';
import { SAMPLES } from '@/core/settings';
import type { ArtigoPublico } from '../records';
import type { ComunidadeArtigosReply } from '../requests';
import { MOCK_ARTIGOS } from './samples';

const ARTIGOS_NA_LISTA = 40;

export async function lerArtigos(): Promise<ArtigoPublico[]> {
  if (SAMPLES) return MOCK_ARTIGOS;
  const { data } = await supabase
    .from('artigos_publicos')
    .select()
    .order('publicada_at', { ascending: false })
    .limit(ARTIGOS_NA_LISTA)
    .throwOnError();
  return data;
}

/** A first question that fails counts as a no. */
export async function lerPodePublicar(_userId: string, again: Again): Promise<boolean> {
  if (SAMPLES) return true;
  const reply = await getJson<ComunidadeArtigosReply>('/api/app/comunidade/artigos').catch(
    recoverAtFirst(again, 'artigos', null),
  );
  return reply?.podePublicar === true;
}
