import { papelGuardado } from '@/core/auth/papelGuardado';
import { RECUSA_DO_PROCEDIMENTO } from '@/core/backend/codigosDeErro';
import { newIntention } from '@/core/backend/intentions';
import { type Outcome, outcomeOf } from '@/core/backend/outcome';
import { postJson } from '@/core/backend/postJson';
import { supabase } from '@/core/backend/supabase';
import { SAMPLES } from '@/core/settings';

export async function eAdmin(userId: string | undefined): Promise<boolean> {
  if (SAMPLES || !userId) return false;
  const { data } = await supabase
    .from('profiles')
    .select('is_admin')
    .eq('id', userId)
    .single()
    .throwOnError();
  return data.is_admin === true;
}

/** How many browsers and phones the test went to; null when it failed. */
export async function testarPush(): Promise<{ web: number; native: number } | null> {
  const reply = await postJson<{ web?: number; native?: number }>('/api/app/push/test', newIntention());
  return reply.ok ? { web: reply.web ?? 0, native: reply.native ?? 0 } : null;
}

/** It has `failed` only when refused: the text for that names the reason, which a server at fault does not have. */
export async function passarAMassagista(): Promise<Outcome> {
  const pedido = Promise.resolve(supabase.rpc('self_switch_to_massagista'));
  const desfecho = await outcomeOf(pedido, () => papelGuardado('massagista'));
  const recusado = (await pedido).error?.code === RECUSA_DO_PROCEDIMENTO;
  return desfecho === 'failed' && !recusado ? 'unknown' : desfecho;
}
