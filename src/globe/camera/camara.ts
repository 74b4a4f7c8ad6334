import { clamp } from '@/rules/clamp';
import { RAD } from '@/rules/places/esfera';
import { GLOBO, type LonLat, R_TERRA } from '../globo';
import type { Matriz } from './matrizes';

/** Lengths in globe radii, the vertical field of view in radians. */
export interface Camara {
  /** From the globe's centre to the eye. */
  d: number;
  fov: number;
  perto: number;
  longe: number;
}

/** In points from the view's top left; `a` is 0 behind the globe and 1 in full view. */
export interface PontoNoEcra {
  x: number;
  y: number;
  a: number;
}

// A point fades in over this stretch of the way from the horizon to the front of the globe.
export const SURGE_EM = 0.03;
export const SURGE_DURANTE = 0.09;

export function camaraPara(camara: Camara, zoom: number): Camara {
  const d = 1 + 9 / zoom;
  const meiaAltura = GLOBO.H / 2 / (GLOBO.R * zoom);
  // Once the globe overflows the view, the view's edge is measured on its surface and not at its centre.
  const profundidade = meiaAltura >= 1 ? d : d - Math.sqrt(1 - meiaAltura ** 2);
  camara.d = d;
  camara.fov = 2 * Math.atan(meiaAltura / profundidade);
  camara.perto = Math.max(0.002, 0.9 * (d - 1));
  // Just beyond the horizon, which clips away the far side.
  camara.longe = d - 0.98 / d;
  return camara;
}

/** The globe's apparent radius, in the unit of `meiaAltura`. */
export function raioNoEcra({ d, fov }: Camara, meiaAltura: number): number {
  return (Math.tan(Math.asin(1 / d)) / Math.tan(fov / 2)) * meiaAltura;
}

/** The land's point under a screen point, or null beside the globe. */
export function geoDoEcra(
  x: number,
  y: number,
  largura: number,
  altura: number,
  { d, fov }: Camara,
  modelo: Matriz,
): LonLat | null {
  const t = Math.tan(fov / 2);
  const u = ((2 * x) / largura - 1) * t * (largura / altura);
  const v = (1 - (2 * y) / altura) * t;
  const norma = Math.hypot(u, v, 1);
  const b = -d / norma;
  const discriminante = b * b - (d * d - R_TERRA ** 2);
  if (discriminante < 0) return null;

  const alcance = (-b - Math.sqrt(discriminante)) / norma;
  const eixo = (coluna: number) =>
    modelo[4 * coluna]! * u * alcance +
    modelo[4 * coluna + 1]! * v * alcance +
    modelo[4 * coluna + 2]! * (d - alcance);
  return { lon: Math.atan2(eixo(0), eixo(2)) / RAD, lat: Math.asin(clamp(eixo(1) / R_TERRA, -1, 1)) / RAD };
}

/** How far a point lies towards the eye: on the unit sphere, the cosine of its angle to the view's centre. */
export function deFrente(modelo: Matriz, x: number, y: number, z: number): number {
  return modelo[2]! * x + modelo[6]! * y + modelo[10]! * z;
}

export function visibilidade(cosseno: number, d: number): number {
  const acimaDoHorizonte = (cosseno - 1 / d) / (1 - 1 / d);
  return clamp((acimaDoHorizonte - SURGE_EM) / SURGE_DURANTE, 0, 1);
}

/** Writes a point's screen position into `saida`. False, and nothing written, behind the eye. */
export function paraOEcra(
  mvp: Matriz,
  x: number,
  y: number,
  z: number,
  largura: number,
  altura: number,
  saida: PontoNoEcra,
): boolean {
  const w = mvp[3]! * x + mvp[7]! * y + mvp[11]! * z + mvp[15]!;
  if (w <= 0) return false;
  saida.x = (0.5 + (mvp[0]! * x + mvp[4]! * y + mvp[8]! * z + mvp[12]!) / (2 * w)) * largura;
  saida.y = (0.5 - (mvp[1]! * x + mvp[5]! * y + mvp[9]! * z + mvp[13]!) / (2 * w)) * altura;
  return true;
}
