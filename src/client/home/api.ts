import { supabase } from '@/core/backend/supabase';
import { WEB_PREVIEW } from '@/core/settings';
import { agoraDeRelogioIso } from '@/rules/time/relogio';
import { type DadosDoPainel, type Leituras, montarPainel } from './painel';

const NADA: Leituras = { perfis: [], proximas: [], marcacoes: [], avaliacoes: [] };

function lerTudo(userId: string) {
  const marcacoes = <Colunas extends string>(colunas: Colunas) =>
    supabase
      .from('bookings_detalhe')
      .select(`starts_at, status, massagista_nome, massagista_avatar, ${colunas}`)
      .eq('cliente_id', userId);

  return Promise.all([
    supabase
      .from('profiles')
      .select('full_name, avatar_url, declared_gender, name_confirmed_at, created_at')
      .eq('id', userId),
    marcacoes('service, duration_min')
      .in('status', ['pending', 'accepted'])
      .gte('starts_at', agoraDeRelogioIso())
      .order('starts_at')
      .limit(1),
    marcacoes('massagista_id, payment_status, viewer_reviewed'),
    supabase
      .from('reviews')
      .select('recommend, author_id')
      .eq('subject_id', userId)
      .eq('author_role', 'massagista'),
  ]);
}

/** A reader that remembers: a read that fails keeps what it last gave for that user, so going offline empties nothing. */
export function criarLeitorDoPainel() {
  const ultimas = new Map<string, Leituras>();

  return async (userId: string | undefined): Promise<DadosDoPainel | null> => {
    if (WEB_PREVIEW || !userId) return null;
    const [perfis, proximas, marcacoes, avaliacoes] = await lerTudo(userId);
    const antes = ultimas.get(userId) ?? NADA;
    const leituras = {
      perfis: perfis.data ?? antes.perfis,
      proximas: proximas.data ?? antes.proximas,
      marcacoes: marcacoes.data ?? antes.marcacoes,
      avaliacoes: avaliacoes.data ?? antes.avaliacoes,
    };
    ultimas.set(userId, leituras);
    return montarPainel(leituras);
  };
}
