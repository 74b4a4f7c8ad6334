import type { Intention } from '@/core/backend/intentions';
import { getJson, postJson } from '@/core/backend/postJson';
import { supabase } from '@/core/backend/supabase';
import type { BetaPostReply, BetaPostRequest, BetaReply } from '../replies';

const BETA = '/api/app/beta';

export const lerInscricao = (): Promise<BetaReply> => getJson<BetaReply>(BETA);

export const inscrever = (intencao: Intention, endereco: string): Promise<BetaPostReply> =>
  postJson(BETA, intencao, { googleEmail: endereco.trim() } satisfies BetaPostRequest);

export async function sairDaBeta(userId: string): Promise<boolean> {
  const { error } = await supabase
    .from('beta_testers')
    .update({ saiu_em: new Date().toISOString() })
    .eq('user_id', userId);
  return !error;
}
