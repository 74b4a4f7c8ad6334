import type { Booking } from '@/rules/records/booking';
import { refuse } from '../kit/route';
import type { Sql } from '../kit/sql';

type Standing = {
  /** Requested or accepted, and not past the deadline for its answer or its payment. */
  live: boolean;
  started: boolean;
  therapist_payable: boolean;
  /** The value of the voucher that the client put towards it. */
  voucher_cents: number;
};

export type ClientBooking = Booking & Standing;

/** One of the client's own bookings, locked until the transaction ends. */
export async function clientBooking(sql: Sql, clienteId: string, bookingId: string): Promise<ClientBooking> {
  const booking = await sql.one<ClientBooking>`
    select b.*, private.is_live(b) as live,
      b.starts_at <= private.lisbon_now() as started,
      m.stripe_onboarded and m.deleted_at is null as therapist_payable,
      coalesce(voucher.amount_cents, 0) as voucher_cents
    from bookings b
    join profiles m on m.id = b.massagista_id
    left join milestone_credits voucher on voucher.id = b.credit_id
    where b.id = ${bookingId} and b.cliente_id = ${clienteId}
    for update of b`;
  return booking ?? refuse('nao_encontrada', 404);
}
