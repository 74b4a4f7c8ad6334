import { RAD } from '@/rules/places/esfera';

export type Vetor = [x: number, y: number, z: number];

/** The sphere frame: y points north, longitude 0 lies on +z and 90° east on +x. */
export function naEsfera(lon: number, lat: number, raio = 1): Vetor {
  const paralelo = raio * Math.cos(lat * RAD);
  return [paralelo * Math.sin(lon * RAD), raio * Math.sin(lat * RAD), paralelo * Math.cos(lon * RAD)];
}

/** The same for a flat list of longitudes and latitudes, with no array made per point. */
export function posicoesNaEsfera(graus: readonly number[], raio: number): Float32Array {
  const { sin, cos } = Math;
  const rad = RAD;
  const posicoes = new Float32Array((graus.length / 2) * 3);
  for (let i = 0, k = 0; i < graus.length; i += 2) {
    const lon = graus[i]! * rad;
    const lat = graus[i + 1]! * rad;
    const paralelo = raio * cos(lat);
    posicoes[k++] = paralelo * sin(lon);
    posicoes[k++] = raio * sin(lat);
    posicoes[k++] = paralelo * cos(lon);
  }
  return posicoes;
}
