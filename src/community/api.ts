import type { Intention } from '@/core/backend/intentions';
import { postJson } from '@/core/backend/postJson';
import { supabase } from '@/core/backend/supabase';
import { WEB_PREVIEW } from '@/core/settings';
import type { ComunidadeAcoesReply, ComunidadeAcoesRequest } from './requests';

export const enviarAcao = (
  intencao: Intention,
  pedido: ComunidadeAcoesRequest,
): Promise<ComunidadeAcoesReply> => postJson('/api/app/comunidade/acoes', intencao, pedido);

export async function eMassagistaVerificado(userId: string): Promise<boolean> {
  if (WEB_PREVIEW) return false;
  const { data } = await supabase.rpc('e_massagista_verificado', { p_id: userId }).throwOnError();
  return data === true;
}
