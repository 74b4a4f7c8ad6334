import { clamp } from '@/rules/clamp';

export const TAMANHO = 56;
/** The distance kept from the screen's edges. */
export const MARGEM = 12;

type Ecra = { width: number; height: number; top: number; bottom: number };

/** Where a bubble let go at (x, y) comes to rest: against the nearer side, inside the safe area. */
export function encosto(x: number, y: number, ecra: Ecra) {
  'worklet';
  const meio = (ecra.width - TAMANHO) / 2;
  return {
    x: x < meio ? MARGEM : ecra.width - TAMANHO - MARGEM,
    y: clamp(y, ecra.top + MARGEM, ecra.height - ecra.bottom - TAMANHO - MARGEM),
  };
}
