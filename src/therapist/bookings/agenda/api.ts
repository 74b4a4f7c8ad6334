import { readAll } from '@/core/backend/readAll';
import { supabase } from '@/core/backend/supabase';
import { type Again, part } from '@/core/failures';
import { SAMPLES } from '@/core/settings';
import { HORARIO_PROPRIO } from '@/marketplace/demo/propria';
import { janelaDeConsulta } from '@/rules/bookings/agenda';
import { janelasPorDia } from '@/rules/slots/horario';
import { demoMarcacoesPagas } from '../list/samples';
import { comTransferenciasLidas } from '../transferencias';
import type { DadosDaAgenda, DatasDaMarcacao } from './agenda';

const COLUNAS =
  'id, starts_at, service, duration_min, status, location, cliente_nome, price_eur, travel_fee_eur, payment_status, comissao_bps, kind, created_at';

const SEM_DATAS: DatasDaMarcacao = { released_at: null, release_requested_at: null, resposta_ate: null };

export async function lerAgendaDoMassagista(
  userId: string | undefined,
  again: Again,
): Promise<DadosDaAgenda> {
  const { desde, ate } = janelaDeConsulta();
  if (SAMPLES) {
    return { desde, marcacoes: demoMarcacoesPagas().reverse(), janelas: janelasPorDia(HORARIO_PROPRIO) };
  }
  if (!userId) return { desde, marcacoes: [], janelas: new Map() };

  const marcacoes = supabase
    .from('bookings_detalhe')
    .select(COLUNAS)
    .eq('massagista_id', userId)
    .gte('starts_at', desde)
    .lt('starts_at', ate);
  const semana = supabase.from('availability').select('weekday, start_time, end_time');
  const [linhas, datas, horario] = await Promise.all([
    comTransferenciasLidas(readAll(marcacoes.order('starts_at'), 'id'), userId, again),
    readAll(
      supabase
        .from('bookings')
        .select('id, released_at, release_requested_at, resposta_ate')
        .eq('massagista_id', userId)
        .gte('starts_at', desde)
        .lt('starts_at', ate)
        .order('starts_at'),
      'id',
    ),
    part(again, 'horario', semana.eq('massagista_id', userId).throwOnError(), null),
  ]);

  const datasDe = new Map(datas.map((row) => [row.id, row]));
  return {
    desde,
    marcacoes: linhas.map((linha) => ({ ...linha, ...(datasDe.get(linha.id) ?? SEM_DATAS) })),
    janelas: horario && janelasPorDia(horario.data),
  };
}
