import { chargedCents, creditAppliedCents } from '@/rules/money/charges';
import { sessaoTerminou } from '@/rules/time/relogio';
import { aTempoDeRecusar, penalizacaoCents } from '@/therapist/bookings/actions/oferta';
import type { BookingRespondRequest } from '@/therapist/bookings/actions/requests';
import { refuse } from '../kit/route';
import type { Sql } from '../kit/sql';
import type { TherapistBooking } from './therapistBooking';

async function decline(sql: Sql, booking: TherapistBooking) {
  await sql.update('bookings', booking.id, { status: 'declined' });
  await sql`update milestone_credits set status = 'available' where id = ${booking.credit_id}`;
}

export async function respond(sql: Sql, booking: TherapistBooking, status: BookingRespondRequest['status']) {
  if (booking.status !== 'pending') refuse('estado', 409);
  if (status === 'declined') return decline(sql, booking);

  if (!booking.live || sessaoTerminou(booking, Date.now())) refuse('expirou', 409);
  await sql.update('bookings', booking.id, { status });
}

/** The therapist calls off an accepted booking. If it was paid, the client gets everything back. */
export async function withdraw(sql: Sql, booking: TherapistBooking) {
  if (booking.status !== 'accepted' || booking.money_lock) refuse('estado', 409);
  if (!aTempoDeRecusar(booking, Date.now())) refuse('tarde', 409);

  await decline(sql, booking);
  if (booking.payment_status !== 'paid') return;

  const { id, massagista_id, price_eur, travel_fee_eur, voucher_cents } = booking;
  const refundCents = chargedCents(price_eur, travel_fee_eur, creditAppliedCents(voucher_cents, price_eur));
  await sql`
    update bookings set payment_status = 'refunded', refund_amount_cents = ${refundCents}, refunded_at = now()
    where id = ${id}`;
  await sql.insert('massagista_ledger', {
    massagista_id,
    booking_id: id,
    reason: 'penalizacao_recusa',
    amount_cents: -penalizacaoCents(price_eur),
  });
}
