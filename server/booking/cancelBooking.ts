import { cancelShareCents, clientRefundOnChargedCents } from '@/rules/money/cancellation';
import { chargedCents } from '@/rules/money/charges';
import { travelFeeCents } from '@/rules/money/prices';
import type { BookingCancelReply } from '@/rules/records/bookingApi';
import { refuse } from '../kit/route';
import type { Sql } from '../kit/sql';
import { clientBooking } from './clientBooking';
import { giveBackCredit } from './giveBackCredit';

/** The client calls a booking off: free while unpaid, otherwise less the fee and only before it starts. */
export async function cancelBooking(
  sql: Sql,
  clienteId: string,
  bookingId: string,
): Promise<BookingCancelReply> {
  const booking = await clientBooking(sql, clienteId, bookingId);
  const open = booking.status === 'pending' || booking.status === 'accepted';
  if (!open || booking.group_id || booking.money_lock) refuse('estado', 409);

  if (booking.payment_status === 'none') {
    await sql.update('bookings', booking.id, { status: 'cancelled' });
    await giveBackCredit(sql, booking);
    return { kind: 'gratis' };
  }
  if (booking.payment_status !== 'paid') refuse('estado', 409);
  if (booking.started) refuse('tarde', 409);

  const serviceCents = chargedCents(booking.price_eur, 0, booking.credit_cents);
  const refundCents = clientRefundOnChargedCents(serviceCents) + travelFeeCents(booking.travel_fee_eur);
  await sql`
    update bookings
    set status = 'cancelled', payment_status = 'refunded', refund_amount_cents = ${refundCents}, refunded_at = now()
    where id = ${booking.id}`;
  await sql.insert('massagista_ledger', {
    massagista_id: booking.massagista_id,
    booking_id: booking.id,
    reason: 'credito_cancelamento_cliente',
    amount_cents: cancelShareCents(booking.price_eur),
  });
  return { kind: 'reembolsado', refundCents };
}
