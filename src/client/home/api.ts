import { readAll, readByIds } from '@/core/backend/readAll';
import { supabase } from '@/core/backend/supabase';
import { recover } from '@/core/failures';
import { SAMPLES } from '@/core/settings';
import { COLUNAS_DO_PAINEL, type DadosDoPainel, type Leituras, montarPainel, recentesDe } from './painel';

const NADA: Leituras = { perfis: [], marcacoes: [], avaliacoes: [], comPagina: [] };

function lerTudo(userId: string) {
  return Promise.all([
    supabase
      .from('profiles')
      .select('full_name, avatar_url, declared_gender, name_confirmed_at, created_at')
      .eq('id', userId),
    readAll(supabase.from('bookings_detalhe').select(COLUNAS_DO_PAINEL).eq('cliente_id', userId), 'id').catch(
      recover('painel', null),
    ),
    readAll(
      supabase
        .from('reviews')
        .select('id, recommend, author_id')
        .eq('subject_id', userId)
        .eq('author_role', 'massagista'),
      'id',
    ).catch(recover('painel', null)),
  ]);
}

function lerComPagina(marcacoes: Leituras['marcacoes']) {
  const ids = recentesDe(marcacoes).map(({ id }) => id);
  return readByIds(ids, (lote) => supabase.from('massagistas_por_link').select('id').in('id', lote), 'id');
}

/** A reader that remembers: a read that fails keeps what it last gave for that user, so going offline empties nothing. */
export function criarLeitorDoPainel() {
  const ultimas = new Map<string, Leituras>();

  return async (userId: string | undefined): Promise<DadosDoPainel | null> => {
    if (SAMPLES || !userId) return null;
    const [perfis, marcacoes, avaliacoes] = await lerTudo(userId);
    const antes = ultimas.get(userId) ?? NADA;
    const leituras = {
      perfis: perfis.data ?? antes.perfis,
      marcacoes: marcacoes ?? antes.marcacoes,
      avaliacoes: avaliacoes ?? antes.avaliacoes,
      comPagina: await lerComPagina(marcacoes ?? antes.marcacoes).catch(recover('painel', antes.comPagina)),
    };
    ultimas.set(userId, leituras);
    return montarPainel(leituras);
  };
}
