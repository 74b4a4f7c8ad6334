import { lerNome } from '@/core/auth/lerNome';
import { readAll } from '@/core/backend/readAll';
import { supabase } from '@/core/backend/supabase';
import { recover } from '@/core/failures';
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

/** Empty when it cannot be read: the documents do without. */
export async function lerNomeDoEmitente(userId: string): Promise<string> {
  return lerNome(userId).catch(recover('nome', ''));
}

export async function lerFiscalidade(userId: string): Promise<DadosFiscais> {
  const [bookings, passe] = await Promise.all([lerGanhos(userId), lerPasse()]);
  return { bookings, ferramentas: passe.ferramentas ?? [], comPasse: passe.aberto === true };
}

export async function lerResumo(userId: string) {
  const [bookings, name] = await Promise.all([lerGanhos(userId), lerNomeDoEmitente(userId)]);
  return { bookings, name };
}
