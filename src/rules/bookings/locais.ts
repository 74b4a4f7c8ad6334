import type { SessionLocation } from '@/rules/records/booking';

export const LOCAIS = ['espaco-massagista', 'casa-cliente', 'hotel'] as const;
export const MORADA_MAX = 300;
export const NOTA_MAX = 400;
const MORADA_MIN = 4;

/** Where a therapist with that service mode works. */
export function locaisOferecidos(
  mode: string | null | undefined,
): readonly [SessionLocation, ...SessionLocation[]] {
  if (mode === 'espaco') return ['espaco-massagista'];
  return mode === 'domicilio' ? ['casa-cliente', 'hotel'] : LOCAIS;
}

export function moradaServe(morada: string | null | undefined): boolean {
  return (morada ?? '').trim().length >= MORADA_MIN;
}
