import { readAll } from '@/core/backend/readAll';
import { supabase } from '@/core/backend/supabase';
import { recoverAtFirst } from '@/core/failures';
import { WEB_PREVIEW } from '@/core/settings';
import type { EarningRow } from '@/rules/earnings/earnings';
import { lerGanhos } from '../api';
import type { Expense, NovaDespesa } from './registo';

/** The log works without the bookings, so a failure to read them leaves them empty. */
export type DadosDasDespesas = { despesas: Expense[]; bookings: EarningRow[] };

export async function lerDespesas(userId: string, again: boolean): Promise<DadosDasDespesas> {
  if (WEB_PREVIEW) return { despesas: [], bookings: [] };

  const [despesas, bookings] = await Promise.all([
    readAll(
      supabase
        .from('expenses')
        .select('id, spent_on, category, description, amount_cents')
        .eq('massagista_id', userId)
        .order('spent_on', { ascending: false })
        .order('created_at', { ascending: false }),
      'id',
    ),
    lerGanhos(userId).catch(recoverAtFirst(again, 'ganhos', [])),
  ]);
  return { despesas, bookings };
}

export async function guardarDespesa(userId: string, despesa: NovaDespesa): Promise<boolean> {
  const { error } = await supabase.from('expenses').insert({ massagista_id: userId, ...despesa });
  return !error;
}

export async function apagarDespesa(userId: string, id: string): Promise<boolean> {
  const { error } = await supabase.from('expenses').delete().eq('id', id).eq('massagista_id', userId);
  return !error;
}
