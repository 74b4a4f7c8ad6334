import { supabase } from '@/core/backend/supabase';
import { WEB_PREVIEW } from '@/core/settings';
import { FICHA_VAZIA, type Ficha, fichaDe, linhaDe } from './ficha';

const TABELA = 'cliente_saude';

/** Rejects on a failed read: an empty form in its place would overwrite the stored one. */
export async function lerFicha(userId: string | undefined): Promise<{ ficha: Ficha; existe: boolean }> {
  if (WEB_PREVIEW || !userId) return { ficha: FICHA_VAZIA, existe: false };
  const { data } = await supabase
    .from(TABELA)
    .select('*')
    .eq('cliente_id', userId)
    .maybeSingle()
    .throwOnError();
  return { ficha: fichaDe(data ?? {}), existe: data !== null };
}

export async function guardarFicha(userId: string, ficha: Ficha): Promise<boolean> {
  const linha = { cliente_id: userId, ...linhaDe(ficha, new Date()) };
  const { error } = await supabase.from(TABELA).upsert(linha, { onConflict: 'cliente_id' });
  return !error;
}

export async function apagarFicha(userId: string): Promise<boolean> {
  const { error } = await supabase.from(TABELA).delete().eq('cliente_id', userId);
  return !error;
}
