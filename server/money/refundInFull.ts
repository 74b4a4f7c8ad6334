import { chargedCents, creditAppliedCents } from '@/rules/money/charges';
import type { Sql } from '../kit/sql';
import type { TherapistBooking } from './therapistBooking';

type Paid = Pick<TherapistBooking, 'price_eur' | 'travel_fee_eur' | 'voucher_cents'>;

/** What the client's card was charged: the price and the travel fee, less any voucher. */
export const paidCents = ({ price_eur, travel_fee_eur, voucher_cents }: Paid) =>
  chargedCents(price_eur, travel_fee_eur, creditAppliedCents(voucher_cents, price_eur));

/** Gives the client back all that was charged, and says how much that was. */
export async function refundInFull(sql: Sql, booking: TherapistBooking) {
  const cents = paidCents(booking);
  await sql`
    update bookings set payment_status = 'refunded', refund_amount_cents = ${cents}, refunded_at = now()
    where id = ${booking.id}`;
  return cents;
}
