import type { Booking } from '@/rules/records/booking';
import type { Inicio } from '@/rules/time/formats';
import { hojeYmd, instanteReal, ymdDaSessao } from '@/rules/time/relogio';
import { estadoDaMarcacao, semEfeito } from './estadoDaMarcacao';
import type { ComPrazos } from './windows';

export type ComInicio = ComPrazos & Pick<Booking, 'kind' | 'created_at'>;

/**
 * When a booking is shown to start, at the real time `nowMs`. A flash session is for now: until it has begun,
 * its `starts_at` lies an hour ahead, which rules the money and the ways out but was never agreed on.
 */
export function inicioDe(marcacao: ComInicio, nowMs: number): Inicio {
  const { kind, starts_at, created_at } = marcacao;
  const acabou = semEfeito(estadoDaMarcacao(marcacao, nowMs));
  const semHora = kind === 'flash' && (acabou || instanteReal(starts_at).getTime() > nowMs);
  return { hora: semHora ? hojeYmd(Date.parse(created_at)) : starts_at, agora: semHora && !acabou };
}

/** What is for now is today's even when midnight has passed since. */
export function eDeHoje(marcacao: ComInicio, nowMs: number, hoje = hojeYmd(nowMs)): boolean {
  const { hora, agora } = inicioDe(marcacao, nowMs);
  return agora || ymdDaSessao(hora) === hoje;
}
