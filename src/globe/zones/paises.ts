import { clamp } from '@/rules/clamp';
import type { Vista } from '../camera/vista';
import {
  type Area,
  areaDoPaisEm,
  camadaDe,
  centroDe,
  concelhoEm,
  dentro,
  raioDaTerraPrincipal,
} from './areas';
import { ALFA3, PORTUGAL } from './codigosDePais';
import { type Terras, terrasComGente } from './terras';
import { celula } from './zona';

// The panel asks about every place on each change of filter, so answers are kept per cell.
const pertencas = new Map<string, boolean>();

function lembrar(codigo: string, lon: number, lat: number, testar: () => boolean): boolean {
  const chave = `${codigo}:${celula(lon, lat)}`;
  const pertence = pertencas.get(chave) ?? testar();
  pertencas.set(chave, pertence);
  return pertence;
}

/** The area of an open country, by its alpha-2 code. */
export function feicaoDoPais(codigo: string): Area | null {
  const alfa3 = ALFA3[codigo.toUpperCase()];
  return (alfa3 && camadaDe('paises').find((area) => area.props.a === alfa3)) || null;
}

/** Decided by the municipalities: the world layer's coast leaves out Lisbon itself. */
export function emPortugal(lon: number, lat: number): boolean {
  return lembrar('PT', lon, lat, () => concelhoEm(lon, lat) !== null);
}

export function emPais(lon: number, lat: number, codigo: string): boolean {
  const alfa2 = codigo.toUpperCase();
  if (alfa2 === 'PT') return emPortugal(lon, lat);
  return lembrar(alfa2, lon, lat, () => {
    const pais = feicaoDoPais(alfa2);
    return pais !== null && dentro(pais, lon, lat);
  });
}

/** The view that frames an open country's main land, leaving out distant territories. */
export function vistaDoPais(codigo: string): Vista | null {
  const pais = feicaoDoPais(codigo);
  if (!pais) return null;
  return { ...centroDe(pais), zoom: clamp(1 / Math.max(raioDaTerraPrincipal(pais), 0.0001), 3, 140) };
}

/** The names of the countries where someone works. */
export function paisesComGente(terras: Terras): Set<string> {
  const portugal = camadaDe('paises').find((area) => area.props.a === PORTUGAL);
  const nomes = new Set<string>();
  for (const i of terrasComGente(terras)) {
    const lon = terras.lon[i]!;
    const lat = terras.lat[i]!;
    const pais = portugal && emPortugal(lon, lat) ? portugal : areaDoPaisEm(lon, lat);
    if (pais?.props.n) nomes.add(pais.props.n);
  }
  return nomes;
}
