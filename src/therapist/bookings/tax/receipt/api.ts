import { supabase } from '@/core/backend/supabase';
import type { Again } from '@/core/failures';
import { SAMPLES } from '@/core/settings';
import { EARNING_PAYMENT_STATUSES, EARNING_STATUS, isEarning } from '@/rules/earnings/earnings';
import { lerGanhos, lerNomeDoEmitente } from '../api';
import { type SessaoDoRecibo, sessaoDoRecibo } from './sessaoDoRecibo';

const SESSOES_MAX = 60;

/** The latest earning sessions, and how many there are in all. */
export type DadosDoRecibo = { sessoes: SessaoDoRecibo[]; total: number; name: string };

export async function lerRecibos(userId: string, again: Again): Promise<DadosDoRecibo> {
  if (SAMPLES) {
    const sessoes = (await lerGanhos(userId)).filter(isEarning).map(sessaoDoRecibo);
    return { sessoes, total: sessoes.length, name: await lerNomeDoEmitente(userId, again) };
  }

  const [{ data, count }, name] = await Promise.all([
    supabase
      .from('bookings_detalhe')
      .select('id, starts_at, service, duration_min, price_eur, travel_fee_eur, refund_amount_cents', {
        count: 'exact',
      })
      .eq('massagista_id', userId)
      .eq('status', EARNING_STATUS)
      .in('payment_status', EARNING_PAYMENT_STATUSES)
      .order('starts_at', { ascending: false })
      .limit(SESSOES_MAX)
      .throwOnError(),
    lerNomeDoEmitente(userId, again),
  ]);
  return { sessoes: data.map(sessaoDoRecibo), total: count ?? data.length, name };
}
