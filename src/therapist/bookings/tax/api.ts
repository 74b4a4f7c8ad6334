import { lerNome } from '@/core/auth/lerNome';
import { readAll } from '@/core/backend/readAll';
import { supabase } from '@/core/backend/supabase';
import { type Again, part } from '@/core/failures';
import { SAMPLES } from '@/core/settings';
import { lerPasse } from '@/pass/api';
import { EARNING_COLUMNS, type EarningRow } from '@/rules/earnings/earnings';
import type { Ferramenta } from '@/rules/pass/premios';
import { demoMarcacoes } from '../list/samples';

export type DadosFiscais = { bookings: EarningRow[]; ferramentas: readonly Ferramenta[]; comPasse: boolean };

/** Every booking of the therapist: the earnings model picks those that count. */
export async function lerGanhos(userId: string): Promise<EarningRow[]> {
  if (SAMPLES) return demoMarcacoes().rows.map((m) => ({ ...m, refund_amount_cents: null }));
  return readAll(supabase.from('bookings_detalhe').select(EARNING_COLUMNS).eq('massagista_id', userId), 'id');
}

/** Empty while it cannot be read: the documents do without. */
export const lerNomeDoEmitente = (userId: string, again: Again) => part(again, 'name', lerNome(userId), '');

/** The tools wait for the pass, which opens them. */
export async function lerFiscalidade(userId: string, again: Again): Promise<DadosFiscais> {
  const [bookings, passe] = await Promise.all([lerGanhos(userId), part(again, 'passe', lerPasse(), null)]);
  return { bookings, ferramentas: passe?.ferramentas ?? [], comPasse: passe?.aberto === true };
}

export async function lerResumo(userId: string, again: Again) {
  const [bookings, name] = await Promise.all([lerGanhos(userId), lerNomeDoEmitente(userId, again)]);
  return { bookings, name };
}
