/*
 * Turns GeoJSON shapes into flat arrays that can be projected again and again without calling sine
 * or cosine for each point. All rings lie end to end in the same four arrays, and `aneis` tells
 * where each begins and ends. Each ring also gets a centre and an angular radius, which allow it
 * to be judged as a whole. The graticule is built as lines and goes the same way.
 */
import type { Position } from 'geojson';
import { clamp } from '@/rules/clamp';
import { RAD } from '@/rules/places/esfera';
import { type Forma, poligonosDe } from '../geometry/porAnel';

/** A layer with its trigonometry done once, and a bounding cap around each ring. */
export interface Achatado {
  sinLon: Float64Array;
  cosLon: Float64Array;
  sinLat: Float64Array;
  cosLat: Float64Array;
  /** Per ring, its first point and the one after its last. */
  aneis: Int32Array;
  /**
   * The centre is a vector from the middle of the globe, and `raioAng` is in radians.
   */
  centroX: Float64Array;
  centroY: Float64Array;
  centroZ: Float64Array;
  raioAng: Float64Array;
  /** Outlines of areas, as opposed to open lines. */
  fechados: boolean;
}

function medirCalote(camada: Achatado, anel: number): void {
  const { sinLon, cosLon, sinLat, cosLat } = camada;
  const inicio = camada.aneis[2 * anel]!;
  const fim = camada.aneis[2 * anel + 1]!;
  let x = 0;
  let y = 0;
  let z = 0;
  for (let i = inicio; i < fim; i++) {
    x += cosLat[i]! * cosLon[i]!;
    y += cosLat[i]! * sinLon[i]!;
    z += sinLat[i]!;
  }
  // If the points cancel out exactly the sum has no direction, and dividing by 1 avoids NaN.
  const norma = Math.hypot(x, y, z) || 1;
  let menor = 1;
  for (let i = inicio; i < fim; i++) {
    // The smallest cosine belongs to the point farthest from the centre. For points at longitudes
    // 0 and 20 on the equator, the centre is at 10 and the radius is 10 degrees, about 0.175
    // radians.
    menor = Math.min(menor, (cosLat[i]! * (x * cosLon[i]! + y * sinLon[i]!) + z * sinLat[i]!) / norma);
  }
  camada.centroX[anel] = x / norma;
  camada.centroY[anel] = y / norma;
  camada.centroZ[anel] = z / norma;
  // Rounding could take the cosine just below -1, where `acos` gives NaN.
  camada.raioAng[anel] = Math.acos(clamp(menor, -1, 1));
}

export function achatar(formas: readonly Forma[], fechados = true): Achatado {
  const aneis = formas
    .flatMap(poligonosDe)
    .flat()
    .filter((anel) => anel.length >= 2);
  const pontos = aneis.flat();
  const porPonto = (funcao: (x: number) => number, eixo: 0 | 1) =>
    Float64Array.from(pontos, (ponto) => funcao(ponto[eixo]! * RAD));
  const camada: Achatado = {
    sinLon: porPonto(Math.sin, 0),
    cosLon: porPonto(Math.cos, 0),
    sinLat: porPonto(Math.sin, 1),
    cosLat: porPonto(Math.cos, 1),
    aneis: new Int32Array(2 * aneis.length),
    centroX: new Float64Array(aneis.length),
    centroY: new Float64Array(aneis.length),
    centroZ: new Float64Array(aneis.length),
    raioAng: new Float64Array(aneis.length),
    fechados,
  };
  let fim = 0;
  aneis.forEach((anel, k) => {
    // Rings of 4 and 3 points are stored as 0, 4, 4, 7. The bounds must be set before
    // `medirCalote`, which reads them.
    camada.aneis.set([fim, fim + anel.length], 2 * k);
    fim += anel.length;
    medirCalote(camada, k);
  });
  return camada;
}

function deAte(limite: number, passo: number): number[] {
  // Both ends are included, hence the one extra: a limit of 80 with a step of 10 gives 17 values,
  // from -80 to 80.
  return Array.from({ length: (2 * limite) / passo + 1 }, (_, i) => i * passo - limite);
}

/** Meridians and parallels, every ten degrees. */
export function malhaDaGrelha(): Achatado {
  // The lines have a point every five degrees so that they look curved once projected. Meridians
  // stop at 80 degrees, short of the poles.
  const meridianos = deAte(180, 10).map((lon) => deAte(80, 5).map((lat): Position => [lon, lat]));
  const paralelos = deAte(80, 10).map((lat) => deAte(180, 5).map((lon): Position => [lon, lat]));
  return achatar([{ type: 'MultiLineString', coordinates: [...meridianos, ...paralelos] }], false);
}
