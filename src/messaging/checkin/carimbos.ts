import { ymdLocal } from '@/rules/time/calendario';
import { type HoraDeRelogio, ymdDaSessao } from '@/rules/time/relogio';
import type { BookingCheckinStatus, CheckinKind } from '../records';

/** When that person checked in or out, if they have. */
export function carimboDe(carimbos: BookingCheckinStatus[], userId: string | undefined, kind: CheckinKind) {
  return carimbos.find((carimbo) => carimbo.user_id === userId && carimbo.kind === kind)?.created_at ?? null;
}

/** From the session's day on, by the phone's own date, or as soon as either party has a stamp. */
export function checkinAberto(startsAt: HoraDeRelogio | null, carimbos: BookingCheckinStatus[], agora: Date) {
  return !startsAt || carimbos.length > 0 || ymdLocal(agora) >= ymdDaSessao(startsAt);
}
