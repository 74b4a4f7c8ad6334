import { clamp } from '@/rules/clamp';
import { RAD } from '@/rules/places/esfera';
import { normLon } from '../globo';
import type { Terras } from '../zones/terras';
import type { Vista } from './vista';

const BALANCO_GRAUS = 60;
const SEGUNDOS_POR_RADIANO = 15;
const VOLTA = 2 * Math.PI;
const MAX_GRAUS_POR_SEGUNDO = 4;
const ASSENTE = 0.05;

/** The idle sway: one swing west, a smaller one east, around a centre that drifts to the people. */
export interface Balanco {
  /** The longitude swung around, and its speed in degrees per second. */
  c: number;
  cv: number;
  fase: number;
}

/** The mean longitude of the people on the globe. */
export function centroDasPessoas(terras: Terras | null): number | null {
  let x = 0;
  let y = 0;
  for (let i = 0; terras && i < terras.n; i++) {
    x += terras.pessoas[i]! * Math.cos(terras.lon[i]! * RAD);
    y += terras.pessoas[i]! * Math.sin(terras.lon[i]! * RAD);
  }
  return Math.hypot(x, y) < 1e-9 ? null : Math.atan2(y, x) / RAD;
}

export function criarBalanco(lon: number, pessoas: number | null): Balanco {
  if (pessoas !== null) {
    const desvio = normLon(lon - pessoas) / BALANCO_GRAUS;
    // Near the people, join their swing at the phase that shows this very longitude.
    if (Math.abs(desvio) <= 0.9) return { c: pessoas, cv: 0, fase: Math.asin(-desvio) };
  }
  return { c: lon, cv: 0, fase: 0 };
}

/** False once the sway has ended. */
export function avancarBalanco(
  balanco: Balanco,
  vista: Vista,
  dtMs: number,
  pessoas: number | null,
): boolean {
  const dt = dtMs / 1000;
  if (pessoas !== null) {
    // A critically damped spring.
    const puxao = -(4 / 3) * balanco.cv - (4 / 9) * normLon(balanco.c - pessoas);
    balanco.cv = clamp(balanco.cv + puxao * dt, -MAX_GRAUS_POR_SEGUNDO, MAX_GRAUS_POR_SEGUNDO);
    balanco.c = normLon(balanco.c + balanco.cv * dt);
  }
  balanco.fase = Math.min(VOLTA, balanco.fase + dt / SEGUNDOS_POR_RADIANO);
  const { c, cv, fase } = balanco;
  const envolvente = fase <= Math.PI ? 1 : 0.5 + 0.5 * Math.cos(fase - Math.PI);
  vista.lon = normLon(c - BALANCO_GRAUS * envolvente * Math.sin(fase));

  const assentou = pessoas === null || (Math.abs(normLon(c - pessoas)) < ASSENTE && Math.abs(cv) < ASSENTE);
  return fase < VOLTA || !assentou;
}
