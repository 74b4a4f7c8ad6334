import { MOCK_DESABAFO, MOCK_PERGUNTA } from '@/community/forum/samples';
import type { ComunidadeTopicoPublico, PulsoMensagemPublica } from '@/community/records';
import { supabase } from '@/core/backend/supabase';
import { SAMPLES } from '@/core/settings';
import type { ColumnsOf } from '@/rules/records/database';
import { DAY_MS } from '@/rules/time/units';

const JANELA_DO_CHAT_MS = 3 * DAY_MS;

const COLUNAS_DA_MENSAGEM = 'id, corpo, autor_nome, autor_avatar, created_at';
const COLUNAS_DO_TOPICO =
  'id, titulo, respostas_n, resposta_aceite_id, autor_nome, autor_avatar, autor_moldura, papel, autor_da_casa, autor_cargo, anonimo';

type Mensagem = Pick<PulsoMensagemPublica, ColumnsOf<typeof COLUNAS_DA_MENSAGEM>>;
export type Topico = Pick<ComunidadeTopicoPublico, ColumnsOf<typeof COLUNAS_DO_TOPICO>>;

export async function lerUltimaMensagem(): Promise<Mensagem | null> {
  if (SAMPLES) return null;
  const { data } = await supabase
    .from('pulso_mensagens_publicas')
    .select(COLUNAS_DA_MENSAGEM)
    .gte('created_at', new Date(Date.now() - JANELA_DO_CHAT_MS).toISOString())
    .order('created_at', { ascending: false })
    .limit(1)
    .throwOnError();
  return data[0] ?? null;
}

export async function lerTopicosRecentes(): Promise<Topico[]> {
  if (SAMPLES) return [MOCK_PERGUNTA, MOCK_DESABAFO];
  const { data } = await supabase
    .from('comunidade_topicos_publicos')
    .select(COLUNAS_DO_TOPICO)
    .eq('canal', 'aberta')
    .order('ultima_atividade_at', { ascending: false })
    .limit(2)
    .throwOnError();
  return data;
}
