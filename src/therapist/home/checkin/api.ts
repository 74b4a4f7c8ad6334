import { type Outcome, outcomeOf } from '@/core/backend/outcome';
import { readAll } from '@/core/backend/readAll';
import { ApiError } from '@/core/backend/reply';
import { supabase } from '@/core/backend/supabase';
import { type Again, part } from '@/core/failures';
import { horaCerta } from '@/core/horaCerta';
import { SAMPLES } from '@/core/settings';
import { numero } from '@/rules/money/numero';
import { type DadosDoCheckin, diaDeCheckin, estadoCheckin, sessaoDoPremio, ultimoDiaGasto } from './checkin';
import { CHECKIN_DE_AMOSTRA } from './samples';

const MAX_SESSOES = 10;

async function lerSessoesDoPremio(id: string) {
  const { data: marcacoes } = await supabase
    .from('bookings')
    .select('id, price_eur, kind, status, payment_status, starts_at, created_at')
    .eq('massagista_id', id)
    .eq('payment_status', 'paid')
    .is('released_at', null)
    .is('money_lock', null)
    .is('comissao_bps', null)
    .order('price_eur', { ascending: false })
    .limit(MAX_SESSOES)
    .throwOnError();
  return marcacoes.map((marcacao) => sessaoDoPremio(marcacao, horaCerta()));
}

/** Rejects without the days or the prizes, which the streak is counted from. */
export async function lerCheckin(again: Again = {}): Promise<DadosDoCheckin> {
  if (SAMPLES) return CHECKIN_DE_AMOSTRA;
  const user = (await supabase.storedSession())?.user;
  if (!user) throw new ApiError('check-in', { error: 'sem_sessao' });

  const hoje = diaDeCheckin(horaCerta());
  const ganhos = supabase.from('premios_checkin').select('id, ate_dia, usado_booking_id');
  const recentes = ganhos.eq('massagista_id', user.id).order('ate_dia', { ascending: false });
  const premios = await part(again, 'premios', readAll(recentes, 'id'));
  const premioId = premios.find((premio) => !premio.usado_booking_id)?.id ?? null;
  const marcados = supabase.from('checkins_diarios').select('dia').eq('massagista_id', user.id);
  const contados = marcados.gt('dia', ultimoDiaGasto(hoje, premios[0]?.ate_dia));
  const [checkins, sessoes] = await Promise.all([
    part(again, 'dias', readAll(contados.lte('dia', hoje), 'dia')),
    premioId ? part(again, 'sessoes', lerSessoesDoPremio(user.id), null) : [],
  ]);
  const dias = checkins.map(({ dia }) => dia);
  const { contagem, hojeFeito, folgasRestantes } = estadoCheckin(dias, hoje);
  // The check-in that won a prize is spent with it, and so is not among the days read.
  const ganhouHoje = premios[0]?.ate_dia === hoje;
  return { contagem, hojeFeito: hojeFeito || ganhouHoje, folgas: folgasRestantes, premioId, sessoes };
}

export function registarCheckin(): Promise<Outcome> {
  const dia = diaDeCheckin(horaCerta());
  const checkins = supabase.from('checkins_diarios').select('dia').eq('dia', dia);
  return outcomeOf(supabase.rpc('registar_checkin', { p_dia: dia }), () => checkins.maybeSingle());
}

/** `centimos` return to the therapist: 0 when the server did not get to say. */
export async function usarPremio(
  premioId: string,
  bookingId: string,
): Promise<{ desfecho: Outcome; centimos: number }> {
  const pedido = await supabase.rpc('usar_premio_checkin', { p_premio: premioId, p_booking: bookingId });
  const premio = supabase.from('premios_checkin').select('id').eq('id', premioId);
  const desfecho = await outcomeOf(Promise.resolve(pedido), () =>
    premio.eq('usado_booking_id', bookingId).maybeSingle(),
  );
  return { desfecho, centimos: numero(pedido.data) };
}
