import type { Booking } from '@/rules/records/booking';
import type { Inicio } from '@/rules/time/formats';
import { agoraDeRelogioIso, hojeYmd, instanteReal, ymdDaSessao } from '@/rules/time/relogio';

export type ComInicio = Pick<Booking, 'kind' | 'starts_at' | 'created_at'>;

/**
 * When a booking is shown to start, at the real time `nowMs`. A flash session is for now: until its therapist
 * checks in, its `starts_at` lies an hour ahead, which rules the money and the ways out but was never agreed on.
 */
export function inicioDe({ kind, starts_at, created_at }: ComInicio, nowMs: number): Inicio {
  const agora = kind === 'flash' && instanteReal(starts_at).getTime() > nowMs;
  return { hora: agora ? agoraDeRelogioIso(Date.parse(created_at)) : starts_at, agora };
}

/** What is for now is today's even when midnight has passed since. */
export function eDeHoje(marcacao: ComInicio, nowMs: number, hoje = hojeYmd(nowMs)): boolean {
  const { hora, agora } = inicioDe(marcacao, nowMs);
  return agora || ymdDaSessao(hora) === hoje;
}
