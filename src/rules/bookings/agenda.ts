import type { PayoutOption } from '@/rules/money/payout';
import type { Booking, BookingStatus, SessionLocation } from '@/rules/records/booking';
import { ymdDaSessao } from '@/rules/time/relogio';
import { type ComInicio, inicioDe } from './inicio';

const MESES_ANTES = 6;
const MESES_DEPOIS = 12;

export function contaNaAgenda(status: BookingStatus): boolean {
  return status !== 'cancelled' && status !== 'declined';
}

/** The bookings that count, by Lisbon day (YYYY-MM-DD) and in the order given. */
export function agruparPorDia<T extends ComInicio & Pick<Booking, 'status'>>(
  bookings: readonly T[],
  nowMs: number,
): Record<string, T[]> {
  const porDia: Record<string, T[]> = {};
  for (const booking of bookings) {
    if (!contaNaAgenda(booking.status)) continue;
    const dia = ymdDaSessao(inicioDe(booking, nowMs).hora);
    porDia[dia] ??= [];
    porDia[dia].push(booking);
  }
  return porDia;
}

/** The range of `starts_at` that the therapist's agenda reads, in whole months: `desde` included, `ate` not. */
export function janelaDeConsulta(now = new Date()) {
  const inicioDoMes = (meses: number) =>
    new Date(Date.UTC(now.getFullYear(), now.getMonth() + meses, 1)).toISOString();
  return { desde: inicioDoMes(-MESES_ANTES), ate: inicioDoMes(MESES_DEPOIS) };
}

type Sessao = Pick<Booking, 'status' | 'payment_status' | 'price_eur'> &
  Partial<Pick<Booking, 'release_requested_at' | 'location' | 'comissao_bps'>> & {
    travel_fee_eur?: number | null;
  };

type NetFn = (
  priceEur: number,
  travelFeeEur: number,
  location: SessionLocation | null | undefined,
  option?: PayoutOption,
  bps?: number,
) => number;

function rendeu({ status, payment_status, release_requested_at }: Sessao): boolean {
  const dada = status === 'completed' || Boolean(release_requested_at);
  return dada && (payment_status === 'paid' || payment_status === 'released');
}

/** Euros kept of the sessions given and paid. `override` supplies an amount really sent, if any. */
export function rendeuNesteDia<T extends Sessao>(
  bookings: readonly T[],
  netFn: NetFn,
  option?: PayoutOption,
  override?: (booking: T) => number | null,
  defaultBps?: number,
): number {
  const liquido = (booking: T) =>
    override?.(booking) ??
    netFn(
      booking.price_eur,
      booking.travel_fee_eur ?? 0,
      booking.location,
      option,
      booking.comissao_bps ?? defaultBps,
    );
  return bookings.filter(rendeu).reduce((total, booking) => total + liquido(booking), 0);
}
