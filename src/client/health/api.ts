import { type Failure, gone, type Outcome, outcomeOf } from '@/core/backend/outcome';
import { readBeforeSaving } from '@/core/backend/readBeforeSaving';
import { supabase } from '@/core/backend/supabase';
import { SAMPLES } from '@/core/settings';
import { editsOf } from '@/ui/form/rebase';
import { FICHA_VAZIA, type Ficha, fichaDe, linhaDe } from './ficha';

const TABELA = 'cliente_saude';

/** Rejects on a failed read: an empty form in its place would overwrite the stored one. */
export async function lerFicha(userId: string | undefined): Promise<{ ficha: Ficha; existe: boolean }> {
  if (SAMPLES || !userId) return { ficha: FICHA_VAZIA, existe: false };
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
 * or how the save failed.
 */
export async function guardarFicha(userId: string, antes: Ficha, ficha: Ficha): Promise<Ficha | Failure> {
  const atual = await readBeforeSaving(() => lerFicha(userId));
  if (!atual) return 'failed';
  const mudanca = atual.existe ? editsOf(antes, ficha) : ficha;
  const linha = { cliente_id: userId, ...linhaDe(mudanca, new Date()) };
  const fichas = supabase.from(TABELA);
  const { cliente_id, consented_at } = linha;
  const desfecho = await outcomeOf(fichas.upsert(linha, { onConflict: 'cliente_id' }), () =>
    fichas.select('cliente_id').match({ cliente_id, consented_at }).maybeSingle(),
  );
  return desfecho === 'done' ? { ...atual.ficha, ...mudanca } : desfecho;
}

export function apagarFicha(userId: string): Promise<Outcome> {
  const fichas = supabase.from(TABELA);
  const ficha = () => fichas.select('cliente_id').eq('cliente_id', userId).maybeSingle();
  return outcomeOf(fichas.delete().eq('cliente_id', userId), gone(ficha));
}
