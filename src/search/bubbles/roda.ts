import { RAD } from '@/rules/places/esfera';

// Where the bubbles stand around a zone, in points.

export const DIAMETRO = 42;
export const CAIXA = 212;
export const MAX_PESSOAS = 6;
const RAIO = 64;
/** From the zone's centre to the far edge of a bubble. */
export const ALCANCE_DAS_BOLHAS = RAIO + DIAMETRO / 2;

/** Up to three fan out above the zone; more go all the way round. -90° is straight up. */
function anguloDa(k: number, quantas: number): number {
  return quantas <= 3 ? -90 + 60 * (k - (quantas - 1) / 2) : -90 + (360 / quantas) * k;
}

/** The top left corner of bubble `k` inside the box. */
export function lugarDaBolha(k: number, quantas: number): { left: number; top: number } {
  const angulo = anguloDa(k, quantas) * RAD;
  const centro = (CAIXA - DIAMETRO) / 2;
  return { left: centro + RAIO * Math.cos(angulo), top: centro + RAIO * Math.sin(angulo) };
}
