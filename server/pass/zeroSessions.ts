import type { PasseSessaoZeroRequest, SessaoParaZero } from '@/pass/replies';
import { inicioDe } from '@/rules/bookings/inicio';
import { commissionCentsAt } from '@/rules/money/commission';
import { daSessaoZero } from '@/rules/pass/estrada';
import type { Booking } from '@/rules/records/booking';
import { refuse } from '../kit/route';
import type { Sql } from '../kit/sql';

export async function zeroRewards(sql: Sql, id: string) {
  const opened = await sql<{ nivel: number; usada: boolean }>`
    select nivel, usado_booking_id is not null as usada from passe_resgates
    where utilizador_id = ${id} and papel = 'massagista' order by nivel`;
  return opened.filter(({ nivel }) => daSessaoZero(nivel));
}

/** The paid sessions whose money has not started to leave, and which still owe commission. */
export async function sessionsForZero(sql: Sql, id: string, currentBps: number): Promise<SessaoParaZero[]> {
  const sessions = await sql<Booking>`
    select * from bookings
    where massagista_id = ${id} and status in ('accepted', 'completed') and payment_status = 'paid'
      and released_at is null and money_lock is null and comissao_bps is distinct from 0
    order by starts_at`;
  return sessions.map((session) => ({
    id: session.id,
    startsAt: inicioDe(session, Date.now()).hora,
    priceEur: session.price_eur,
    service: session.service,
    poupaCentimos: commissionCentsAt(session.price_eur, session.comissao_bps ?? currentBps),
  }));
}

export async function spendZeroReward(sql: Sql, id: string, { nivel, bookingId }: PasseSessaoZeroRequest) {
  // The profile is only read: a payout locks it after the booking, and a request for the same hour before it.
  const chosen = await sql.one<{ bps: number }>`
    select m.comissao_bps as bps from bookings b join profiles m on m.id = b.massagista_id
    where b.id = ${bookingId} and m.id = ${id} for no key update of b`;
  const sessions = chosen ? await sessionsForZero(sql, id, chosen.bps) : [];
  const session = sessions.find((candidate) => candidate.id === bookingId) ?? refuse('sessao', 409);

  const spent = await sql.one`
    update passe_resgates set usado_booking_id = ${bookingId}
    where utilizador_id = ${id} and papel = 'massagista' and nivel = ${nivel} and usado_booking_id is null
    returning nivel`;
  if (!spent || !daSessaoZero(nivel)) refuse('naoPode', 409);

  await sql.update('bookings', bookingId, { comissao_bps: 0 });
  return { centimos: session.poupaCentimos };
}
