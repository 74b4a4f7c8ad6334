import type { Booking, BookingKind, BookingStatus, PaymentStatus } from '@/rules/records/booking';
import { agoraDeRelogioMs, type HoraDeRelogio } from '@/rules/time/relogio';
import { MINUTE_MS } from '@/rules/time/units';

export const FLASH_PAY_WINDOW_MINUTES = 10;
export const REVIEW_DELAY_MINUTES = 30;
/** A therapist may withdraw until this long before the start. */
const MARGEM_DA_RECUSA_MS = 30 * MINUTE_MS;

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

/** A paid session that has ended is not finished: it still waits for the therapist to confirm it. */
export function isBookingFinished(
  status: BookingStatus,
  paymentStatus: PaymentStatus,
  flashExpired: boolean,
  sessionEnded = false,
): boolean {
  if (status === 'declined' || status === 'cancelled' || status === 'completed') return true;
  if (paymentStatus === 'released' || paymentStatus === 'refunded') return true;
  if (status === 'accepted' && paymentStatus === 'none' && sessionEnded) return true;
  return flashExpired;
}

/** `relogioMs` is the Lisbon clock (`agoraDeRelogioMs`). Once open, the window never closes. */
export function reviewWindowOpen(startsAt: HoraDeRelogio, durationMin: number, relogioMs: number): boolean {
  return relogioMs >= Date.parse(startsAt) + (durationMin + REVIEW_DELAY_MINUTES) * MINUTE_MS;
}

export function aTempoDeRecusar({ starts_at }: Pick<Booking, 'starts_at'>, agoraMs: number): boolean {
  return agoraDeRelogioMs(agoraMs) < Date.parse(starts_at) - MARGEM_DA_RECUSA_MS;
}
