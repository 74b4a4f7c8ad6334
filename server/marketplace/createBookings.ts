import { randomUUID } from 'node:crypto';
import {
  cancelShareCents,
  clientRefundCents,
  MASSAGISTA_REFUSE_PENALTY_RATE,
} from '@/rules/money/cancellation';
import { totalChargeCents } from '@/rules/money/charges';
import { COMMISSION_BPS } from '@/rules/money/commission';
import { ficaContigo } from '@/rules/money/ficaContigo';
import { toCents } from '@/rules/money/numero';
import { travelFeeCents } from '@/rules/money/prices';
import { type Booking, seDesloca } from '@/rules/records/booking';
import { HOUR_MS } from '@/rules/time/units';
import { hoursAgo, minutesFromNow } from '../kit/dates';
import type { Row, Sql } from '../kit/sql';

/** The states that the app shows, and the two ways in which a paid booking is called off. */
const STATES = {
  porResponder: { status: 'pending', payment_status: 'none' },
  expirou: { status: 'pending', payment_status: 'none' },
  aguardaPagamento: { status: 'accepted', payment_status: 'none' },
  paga: { status: 'accepted', payment_status: 'paid' },
  porConfirmar: { status: 'accepted', payment_status: 'paid' },
  emFila: { status: 'accepted', payment_status: 'paid' },
  concluida: { status: 'completed', payment_status: 'released' },
  recusada: { status: 'declined', payment_status: 'none' },
  cancelada: { status: 'cancelled', payment_status: 'none' },
  recusadaPaga: { status: 'declined', payment_status: 'refunded' },
  canceladaPaga: { status: 'cancelled', payment_status: 'refunded' },
} as const;

export type BookingState = keyof typeof STATES;

/** The states whose `starts_at` has to lie in the past. */
export const AFTER_THE_SESSION: BookingState[] = ['porConfirmar', 'emFila', 'concluida'];

export type BookingPlan = Partial<Booking> &
  Pick<Booking, 'cliente_id' | 'massagista_id' | 'starts_at'> & {
    state: BookingState;
    note?: string;
    address?: string;
  };

/** Bookings with all that goes with their state: dates, address, transfer and ledger entry. */
export async function createBookings(sql: Sql, plans: BookingPlan[]) {
  const records = plans.map(recordsOf);
  const created = await sql.insertAll<Booking>(
    'bookings',
    records.map(({ booking }) => booking),
  );
  await sql.insertAll(
    'booking_addresses',
    records.flatMap(({ address }) => address ?? []),
  );
  await sql.insertAll(
    'booking_transfers',
    records.flatMap(({ transfer }) => (transfer ? [transfer] : [])),
  );
  await sql.insertAll(
    'massagista_ledger',
    records.flatMap(({ ledger }) => (ledger ? [ledger] : [])),
  );
  return created;
}

function recordsOf({ state, address = 'Rua das Amendoeiras 12, 2.º esq.', ...given }: BookingPlan) {
  const { id = randomUUID(), price_eur = 60, travel_fee_eur = 0, location = 'espaco-massagista' } = given;
  const fromStart = (hours: number, latest: string) =>
    new Date(Math.min(Date.parse(given.starts_at) + hours * HOUR_MS, Date.parse(latest))).toISOString();
  const closedAt = fromStart(2, hoursAgo(0));
  const calledOffAt = fromStart(-24, hoursAgo(1));
  const money = { booking_id: id, massagista_id: given.massagista_id };

  const booking: Row = {
    service: 'relaxamento',
    duration_min: 60,
    ...STATES[state],
    created_at: fromStart(-96, hoursAgo(state === 'expirou' ? 51 : 3)),
    resposta_ate: state === 'porResponder' ? minutesFromNow(20 * 60) : fromStart(-48, hoursAgo(3)),
    paid_at: STATES[state].payment_status === 'none' ? null : fromStart(-48, hoursAgo(2)),
    id,
    price_eur,
    travel_fee_eur,
    location,
  };
  let transfer: Row | undefined;
  let ledger: Row | undefined;

  if (state === 'emFila' || state === 'concluida') booking.release_requested_at = closedAt;
  if (state === 'concluida') {
    const bps = given.comissao_bps ?? COMMISSION_BPS;
    const net = ficaContigo(price_eur, travel_fee_eur, location, 'standard', bps);
    Object.assign(booking, { released_at: closedAt, comissao_bps: bps });
    transfer = { ...money, amount_cents: toCents(net), created_at: closedAt };
  }
  if (state === 'recusadaPaga') {
    const refund = totalChargeCents(price_eur, travel_fee_eur);
    const penalty = toCents(price_eur * MASSAGISTA_REFUSE_PENALTY_RATE);
    Object.assign(booking, { refund_amount_cents: refund, refunded_at: calledOffAt });
    ledger = { ...money, reason: 'penalizacao_recusa', amount_cents: -penalty, created_at: calledOffAt };
  }
  if (state === 'canceladaPaga') {
    const refund = clientRefundCents(price_eur) + travelFeeCents(travel_fee_eur);
    const share = cancelShareCents(price_eur);
    Object.assign(booking, { refund_amount_cents: refund, refunded_at: calledOffAt });
    ledger = {
      ...money,
      reason: 'credito_cancelamento_cliente',
      amount_cents: share,
      created_at: calledOffAt,
    };
  }

  return {
    booking: { ...booking, ...given },
    address: seDesloca(location) ? { booking_id: id, address } : undefined,
    transfer,
    ledger,
  };
}
