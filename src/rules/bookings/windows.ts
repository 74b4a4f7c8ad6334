import type { Booking, BookingKind, PaymentStatus } from '@/rules/records/booking';
import { agoraDeRelogioMs, type HoraDeRelogio, sessaoTerminou } from '@/rules/time/relogio';
import { MINUTE_MS } from '@/rules/time/units';

export const FLASH_PAY_WINDOW_MINUTES = 10;
export const REVIEW_DELAY_MINUTES = 30;
/** A therapist may withdraw until this long before the start. */
export const MARGEM_DA_RECUSA_MS = 30 * MINUTE_MS;

/** `nowMs` is the real time. A booking whose creation time is unreadable never expires. */
export function flashPaymentExpired(
  kind: BookingKind | null | undefined,
  createdAt: string,
  paymentStatus: PaymentStatus,
  nowMs: number,
): boolean {
  if (kind !== 'flash' || paymentStatus !== 'none') return false;
  return nowMs > Date.parse(createdAt) + FLASH_PAY_WINDOW_MINUTES * MINUTE_MS;
}

export type ComPrazos = Pick<Booking, 'status' | 'payment_status' | 'starts_at'> &
  Partial<Pick<Booking, 'duration_min' | 'kind' | 'created_at' | 'resposta_ate'>>;

/**
 * Whether a booking went unanswered or unpaid for too long, at the real time `nowMs`. Its stored status
 * stays as it was, so whoever reads "pending" or "accepted" has to ask this too.
 */
export function caducou(booking: ComPrazos, nowMs: number): boolean {
  const { status, payment_status, kind, created_at = '', resposta_ate } = booking;
  const foraDoPrazo = Date.parse(resposta_ate ?? '') <= nowMs;
  if (status === 'pending') return foraDoPrazo;
  if (status !== 'accepted' || payment_status !== 'none') return false;
  return (
    sessaoTerminou(booking, nowMs) ||
    flashPaymentExpired(kind, created_at, payment_status, nowMs) ||
    (kind === 'proposta' && foraDoPrazo)
  );
}

/** A paid session that has ended is not finished: it still waits for the therapist to confirm it. */
export function isBookingFinished(booking: ComPrazos, nowMs: number): boolean {
  const { status, payment_status } = booking;
  if (status === 'declined' || status === 'cancelled' || status === 'completed') return true;
  return payment_status === 'released' || payment_status === 'refunded' || caducou(booking, nowMs);
}

/** `relogioMs` is the Lisbon clock (`agoraDeRelogioMs`). Once open, the window never closes. */
export function reviewWindowOpen(startsAt: HoraDeRelogio, durationMin: number, relogioMs: number): boolean {
  return relogioMs >= Date.parse(startsAt) + (durationMin + REVIEW_DELAY_MINUTES) * MINUTE_MS;
}

export function aTempoDeRecusar({ starts_at }: Pick<Booking, 'starts_at'>, agoraMs: number): boolean {
  return agoraDeRelogioMs(agoraMs) < Date.parse(starts_at) - MARGEM_DA_RECUSA_MS;
}
