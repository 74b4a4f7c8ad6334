import { supabase } from '@/core/backend/supabase';

export type LinhaDaSentinela = { ligada: boolean; desde: string | null };

/** Null when the row could not be read. */
export async function lerSentinela(userId: string): Promise<LinhaDaSentinela | null> {
  const { data } = await supabase
    .from('profiles')
    .select('sentinel_on, sentinel_on_since')
    .eq('id', userId)
    .maybeSingle();
  return data && { ligada: data.sentinel_on, desde: data.sentinel_on_since };
}

export async function guardarSentinela(
  userId: string,
  { ligada, desde }: LinhaDaSentinela,
): Promise<boolean> {
  const colunas = { sentinel_on: ligada, ...(ligada && { sentinel_on_since: desde }) };
  const { error } = await supabase.from('profiles').update(colunas).eq('id', userId);
  return !error;
}
