import { RAD } from '@/rules/places/esfera';

export type Vetor = [x: number, y: number, z: number];

/** The sphere frame: y points north, longitude 0 lies on +z and 90° east on +x. */
export function naEsfera(lon: number, lat: number, raio = 1): Vetor {
  const paralelo = raio * Math.cos(lat * RAD);
  return [paralelo * Math.sin(lon * RAD), raio * Math.sin(lat * RAD), paralelo * Math.cos(lon * RAD)];
}
