import type { Intention } from '@/core/backend/intentions';
import { orStored } from '@/core/backend/outcome';
import { getJson, postJson } from '@/core/backend/postJson';
import { supabase } from '@/core/backend/supabase';
import type { BetaPostReply, BetaPostRequest, BetaReply } from '../replies';

const BETA = '/api/app/beta';

export const lerInscricao = (): Promise<BetaReply> => getJson<BetaReply>(BETA);

const jaInscrito = () =>
  lerInscricao().then(
    ({ inscrito }) => ({ data: inscrito ? {} : null, error: null }),
    (error: unknown) => ({ data: null, error }),
  );

export async function inscrever(intencao: Intention, endereco: string): Promise<BetaPostReply> {
  const pedido: BetaPostRequest = { googleEmail: endereco.trim() };
  return orStored(await postJson(BETA, intencao, pedido), jaInscrito);
}

export async function sairDaBeta(userId: string): Promise<boolean> {
  const { error } = await supabase
    .from('beta_testers')
    .update({ saiu_em: new Date().toISOString() })
    .eq('user_id', userId);
  return !error;
}
