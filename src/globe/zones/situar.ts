// Every change of filter asks where the same places are, so the answers are kept.
import type { Trabalho } from '../aosPoucos';
import { type Area, camadaDe, concelhoEm, dentro, paisDe } from './areas';
import { PORTUGAL } from './codigosDePais';
import { areaMaisPerto } from './maisPerto';
import type { PontoNoGlobo } from './terras';

/** The area that a place belongs to, and that area's country. */
interface Sitio {
  area: Area;
  pais: Area | null;
}

let estrangeiro: readonly Area[] | undefined;

/** The open countries by their regions, whose outlines are finer than the country's own. */
function areasNoEstrangeiro(): readonly Area[] {
  if (!estrangeiro) {
    const regioes = camadaDe('regioes').filter(({ props }) => props.c !== PORTUGAL);
    const porRegioes = new Set([PORTUGAL, ...regioes.map(({ props }) => props.c)]);
    estrangeiro = [...regioes, ...camadaDe('paises').filter(({ props }) => !porRegioes.has(props.a))];
  }
  return estrangeiro;
}

/** A quay or an islet that the map leaves out belongs to the nearest area. */
function procurarSitio(lon: number, lat: number): Sitio | null {
  const area =
    concelhoEm(lon, lat) ??
    areasNoEstrangeiro().find((outra) => dentro(outra, lon, lat)) ??
    areaMaisPerto([...camadaDe('concelhos'), ...areasNoEstrangeiro()], lon, lat);
  return area && { area, pais: paisDe(area) };
}

const sitios = new Map<number, Map<number, Sitio | null>>();

function sitioDe(lon: number, lat: number): Sitio | null {
  const porLat = sitios.get(lon) ?? new Map<number, Sitio | null>();
  let sitio = porLat.get(lat);
  if (sitio === undefined) {
    sitio = procurarSitio(lon, lat);
    sitios.set(lon, porLat.set(lat, sitio));
  }
  return sitio;
}

export function paisDoLugar(lon: number, lat: number): Area | null {
  return sitioDe(lon, lat)?.pais ?? null;
}

/** Null abroad. */
export function concelhoDoLugar(lon: number, lat: number): Area | null {
  const sitio = sitioDe(lon, lat);
  return sitio?.pais?.props.a === PORTUGAL ? sitio.area : null;
}

/** Finds every point ahead of the first count, which would otherwise do it in one long task. */
export function* situar(pontos: readonly PontoNoGlobo[]): Trabalho {
  try {
    for (const { lng, lat } of pontos) {
      sitioDe(lng, lat);
      yield;
    }
  } catch {
    // The count meets the same failure, and reports it.
  }
}
