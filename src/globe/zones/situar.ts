// Every change of filter asks where the same places are, so the answers are kept.
import type { Trabalho } from '../aosPoucos';
import { type Area, areaDoPaisEm, concelhoEm } from './areas';
import type { PontoNoGlobo } from './terras';

function comMemoria(procurar: (lon: number, lat: number) => Area | null): typeof procurar {
  const porLon = new Map<number, Map<number, Area | null>>();
  return (lon, lat) => {
    const porLat = porLon.get(lon) ?? new Map<number, Area | null>();
    let area = porLat.get(lat);
    if (area === undefined) {
      area = procurar(lon, lat);
      porLon.set(lon, porLat.set(lat, area));
    }
    return area;
  };
}

export const concelhoDoLugar = comMemoria(concelhoEm);
export const paisDoLugar = comMemoria(areaDoPaisEm);

/** Finds every point ahead of the first count, which would otherwise do it in one long task. */
export function* situar(pontos: readonly PontoNoGlobo[]): Trabalho {
  try {
    for (const { lng, lat } of pontos) {
      if (!concelhoDoLugar(lng, lat)) paisDoLugar(lng, lat);
      yield;
    }
  } catch {
    // The count meets the same failure, and reports it.
  }
}
