import type { Intention } from '@/core/backend/intentions';
import { postJson } from '@/core/backend/postJson';
import { supabase } from '@/core/backend/supabase';
import { PREVIEW_PAPEL, SAMPLES } from '@/core/settings';
import type { AlvoDeReacao, ComunidadeAcoesReply, ComunidadeAcoesRequest } from './requests';

export const enviarAcao = (
  intencao: Intention,
  pedido: ComunidadeAcoesRequest,
): Promise<ComunidadeAcoesReply> => postJson('/api/app/comunidade/acoes', intencao, pedido);

/** What the server holds, for a reaction that got no answer. Null when it cannot be read. */
export async function lerMinhasReacoes(
  alvoTipo: AlvoDeReacao,
  alvoId: string,
): Promise<readonly string[] | null> {
  const { data } = await supabase
    .from(alvoTipo === 'mensagem' ? 'pulso_mensagens_publicas' : 'noticia_comentarios_publicos')
    .select('minhas_reacoes')
    .eq('id', alvoId)
    .maybeSingle();
  return data && (data.minhas_reacoes ?? []);
}

export async function eMassagistaVerificado(userId: string): Promise<boolean> {
  if (SAMPLES) return PREVIEW_PAPEL === 'massagista';
  const { data } = await supabase.rpc('e_massagista_verificado', { p_id: userId }).throwOnError();
  return data === true;
}
