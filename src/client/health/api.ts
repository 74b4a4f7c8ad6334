import { readBeforeSaving } from '@/core/backend/readBeforeSaving';
import { supabase } from '@/core/backend/supabase';
import { WEB_PREVIEW } from '@/core/settings';
import { editsOf } from '@/ui/form/rebase';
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

/**
 * Writes what was edited since `antes`, or everything when no form is stored any more. Gives the form as it is now,
 * or null when nothing was saved.
 */
export async function guardarFicha(userId: string, antes: Ficha, ficha: Ficha): Promise<Ficha | null> {
  const atual = await readBeforeSaving(() => lerFicha(userId));
  if (!atual) return null;
  const mudanca = atual.existe ? editsOf(antes, ficha) : ficha;
  const linha = { cliente_id: userId, ...linhaDe(mudanca, new Date()) };
  const { error } = await supabase.from(TABELA).upsert(linha, { onConflict: 'cliente_id' });
  return error ? null : { ...atual.ficha, ...mudanca };
}

export async function apagarFicha(userId: string): Promise<boolean> {
  const { error } = await supabase.from(TABELA).delete().eq('cliente_id', userId);
  return !error;
}
