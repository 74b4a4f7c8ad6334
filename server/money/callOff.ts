import { chargedCents, creditAppliedCents } from '@/rules/money/charges';
import { giveBackCredit } from '../booking/giveBackCredit';
import type { Sql } from '../kit/sql';
import type { TherapistBooking } from './therapistBooking';

type Paid = Pick<TherapistBooking, 'price_eur' | 'travel_fee_eur' | 'voucher_cents'>;

/** What the client's card was charged: the price and the travel fee, less any voucher. */
export const paidCents = ({ price_eur, travel_fee_eur, voucher_cents }: Paid) =>
  chargedCents(price_eur, travel_fee_eur, creditAppliedCents(voucher_cents, price_eur));

/** Ends a booking at no cost to the client, who gets back their voucher and all that was charged. */
export async function callOff(sql: Sql, booking: TherapistBooking, status: 'declined' | 'cancelled') {
  await sql.update('bookings', booking.id, { status });
  await giveBackCredit(sql, booking);
  if (booking.payment_status !== 'paid') return;
  await sql`
    update bookings set payment_status = 'refunded', refund_amount_cents = ${paidCents(booking)}, refunded_at = now()
    where id = ${booking.id}`;
}
