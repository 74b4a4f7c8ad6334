import { aTempoDeRecusar } from '@/rules/bookings/windows';
import { penalizacaoCents } from '@/rules/money/cancellation';
import { sessaoTerminou } from '@/rules/time/relogio';
import type { BookingRespondRequest } from '@/therapist/bookings/actions/requests';
import { giveBackCredit } from '../booking/giveBackCredit';
import { refuse } from '../kit/route';
import type { Sql } from '../kit/sql';
import { refundInFull } from './refundInFull';
import type { TherapistBooking } from './therapistBooking';

async function decline(sql: Sql, booking: TherapistBooking) {
  await sql.update('bookings', booking.id, { status: 'declined' });
  await giveBackCredit(sql, booking);
}

export async function respond(sql: Sql, booking: TherapistBooking, status: BookingRespondRequest['status']) {
  if (booking.status !== 'pending') refuse('estado', 409);
  if (status === 'declined') return decline(sql, booking);

  if (!booking.live || sessaoTerminou(booking, Date.now())) refuse('expirou', 409);
  await sql.update('bookings', booking.id, { status });
}

/** Declines an open booking. If it was paid, the client gets everything back. */
export async function declineAndRefund(sql: Sql, booking: TherapistBooking) {
  await decline(sql, booking);
  if (booking.payment_status === 'paid') await refundInFull(sql, booking);
}

/** The therapist calls off an accepted booking, at a penalty if it was paid. */
export async function withdraw(sql: Sql, booking: TherapistBooking) {
  if (booking.status !== 'accepted' || booking.money_lock) refuse('estado', 409);
  if (!aTempoDeRecusar(booking, Date.now())) refuse('tarde', 409);

  await declineAndRefund(sql, booking);
  if (booking.payment_status !== 'paid') return;
  await sql.insert('massagista_ledger', {
    massagista_id: booking.massagista_id,
    booking_id: booking.id,
    reason: 'penalizacao_recusa',
    amount_cents: -penalizacaoCents(booking.price_eur),
  });
}
