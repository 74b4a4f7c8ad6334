/*
 * Reads, creates and ends the user's beta registration. Reading and joining go through the app's
 * own endpoint, while leaving updates the table directly; both writes come with a follow-up read
 * that can show whether they took effect.
 */
import type { Intention } from '@/core/backend/intentions';
import { foundBy, type Outcome, orStored, outcomeOf } from '@/core/backend/outcome';
import { getJson, postJson } from '@/core/backend/postJson';
import { supabase } from '@/core/backend/supabase';
import type { BetaPostReply, BetaPostRequest, BetaReply } from '../replies';

const BETA = '/api/app/beta';

export const lerInscricao = (): Promise<BetaReply> => getJson<BetaReply>(BETA);

export async function inscrever(intencao: Intention, endereco: string): Promise<BetaPostReply> {
  const pedido: BetaPostRequest = { googleEmail: endereco.trim() };
  // The second argument re-reads the registration and counts it as found when inscrito is true.
  return orStored(
    await postJson(BETA, intencao, pedido),
    foundBy(lerInscricao, ({ inscrito }) => inscrito),
  );
}

export function sairDaBeta(userId: string): Promise<Outcome> {
  const inscricoes = supabase.from('beta_testers');
  // Leaving stamps the row and doesn't delete it, so the check looks for this user's row with
  // saiu_em filled in.
  return outcomeOf(inscricoes.update({ saiu_em: new Date().toISOString() }).eq('user_id', userId), () =>
    inscricoes.select('user_id').eq('user_id', userId).not('saiu_em', 'is', null).maybeSingle(),
  );
}
