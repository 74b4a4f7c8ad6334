import { RAD } from '@/rules/places/esfera';
import { poligonosDe } from '../geometry/porAnel';
import { normLon } from '../globo';
import type { Area } from './areas';

/** In degrees. Most places that lie in no area are this near to one, and few areas reach that far. */
const PRIMEIRO_ALCANCE = 0.1;

/** On a flat map around the point, which serves for short ways. Never more than the way to the outline. */
function grausAteACaixa({ caixa: [oeste, sul, leste, norte] }: Area, lon: number, lat: number): number {
  const entre = oeste <= leste ? lon >= oeste && lon <= leste : lon >= oeste || lon <= leste;
  const aoLado = entre ? 0 : Math.min(Math.abs(normLon(oeste - lon)), Math.abs(normLon(leste - lon)));
  return Math.hypot(aoLado * Math.cos(lat * RAD), Math.max(0, sul - lat, lat - norte));
}

function grausAteOContorno({ feicao }: Area, lon: number, lat: number): number {
  const escala = Math.cos(lat * RAD);
  let menor = Number.POSITIVE_INFINITY;
  for (const anel of poligonosDe(feicao).flat()) {
    let x0 = 0;
    let y0 = 0;
    for (let i = 0; i < anel.length; i++) {
      const x1 = normLon(anel[i]![0]! - lon) * escala;
      const y1 = anel[i]![1]! - lat;
      const [dx, dy] = i > 0 ? [x1 - x0, y1 - y0] : [0, 0];
      const t = Math.min(1, Math.max(0, (x1 * dx + y1 * dy) / (dx * dx + dy * dy || 1)));
      menor = Math.min(menor, Math.hypot(x1 - t * dx, y1 - t * dy));
      x0 = x1;
      y0 = y1;
    }
  }
  return menor;
}

/** The area whose outline passes nearest to a point outside them all. */
export function areaMaisPerto(areas: readonly Area[], lon: number, lat: number): Area | null {
  for (let alcance = PRIMEIRO_ALCANCE; alcance < 360; alcance *= 4) {
    let maisPerto: Area | null = null;
    let menor = alcance;
    for (const area of areas) {
      if (grausAteACaixa(area, lon, lat) >= menor) continue;
      const graus = grausAteOContorno(area, lon, lat);
      if (graus >= menor) continue;
      menor = graus;
      maisPerto = area;
    }
    if (maisPerto) return maisPerto;
  }
  return null;
}
