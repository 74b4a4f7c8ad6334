import type { Booking } from '@/rules/records/booking';
import { refuse } from '../kit/route';
import type { Sql } from '../kit/sql';

export type TherapistBooking = Booking & {
  /** Requested or accepted, and not past the deadline for its answer or its payment. */
  live: boolean;
  /** The value of the voucher that the client put towards it. */
  voucher_cents: number;
  /** Whether the therapist has set up payouts. */
  payable: boolean;
  payout_option: string;
};

/** One of the therapist's own bookings, locked until the transaction ends. */
export async function therapistBooking(sql: Sql, massagistaId: string, bookingId: string) {
  const booking = await sql.one<TherapistBooking>`
    select b.*, private.is_live(b) as live, coalesce(voucher.amount_cents, 0) as voucher_cents,
      m.stripe_onboarded as payable, m.payout_option
    from bookings b
    join profiles m on m.id = b.massagista_id
    left join milestone_credits voucher on voucher.id = b.credit_id
    where b.id = ${bookingId} and b.massagista_id = ${massagistaId}
    for update of b`;
  return booking ?? refuse('nao_encontrada', 404);
}
