import { R_LINHA } from '../globo';
import { agruparTerras, type Terras } from '../zones/terras';

export const LISBOA = { lon: -9.15, lat: 38.74 };
export const CASCAIS = { lon: -9.4215, lat: 38.6979 };
export const PORTO = { lon: -8.611, lat: 41.15 };
export const FARO = { lon: -7.927, lat: 37.019 };
export const FUNCHAL = { lon: -16.92, lat: 32.667 };
export const MADRID = { lon: -3.7, lat: 40.42 };
export const ATLANTICO = { lon: -14, lat: 39 };

export interface LugarDeTeste {
  lon: number;
  lat: number;
  nome?: string;
  /** The therapists' ids, or how many work here and nowhere else. */
  gente: readonly string[] | number;
}

export function terrasDe(...lugares: LugarDeTeste[]): Terras {
  const pontos = lugares.flatMap(({ lon, lat, nome = null, gente }, i) => {
    const ids = typeof gente === 'number' ? Array.from({ length: gente }, (_, k) => `${i}-${k}`) : gente;
    return ids.map((massagista_id) => ({ massagista_id, lng: lon, lat, terra: nome }));
  });
  return agruparTerras(pontos, R_LINHA);
}
