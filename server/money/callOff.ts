import { chargedCents, creditAppliedCents, STRIPE_MIN_CHARGE_CENTS } from '@/rules/money/charges';
import type { Sql } from '../kit/sql';
import type { LockedBooking } from './lockBooking';

/** What the client's card pays: the price and the travel fee, less any voucher. A rest too small to charge is let go. */
export function paidCents({ price_eur, travel_fee_eur, voucher_cents }: LockedBooking) {
  const cents = chargedCents(price_eur, travel_fee_eur, creditAppliedCents(voucher_cents, price_eur));
  return cents < STRIPE_MIN_CHARGE_CENTS ? 0 : cents;
}

/** Ends a booking, with a refund if it was paid. The database gives back the voucher and rewards spent on it. */
export async function callOff(
  sql: Sql,
  booking: LockedBooking,
  status: 'declined' | 'cancelled',
  refundCents = paidCents(booking),
) {
  if (booking.payment_status !== 'paid') return sql.update('bookings', booking.id, { status });
  await sql`
    update bookings
    set status = ${status}, payment_status = 'refunded', refund_amount_cents = ${refundCents}, refunded_at = now()
    where id = ${booking.id}`;
}
