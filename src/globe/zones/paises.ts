import { clamp } from '@/rules/clamp';
import type { Vista } from '../camera/vista';
import { type Area, centroDe, paisComCodigo, raioDaTerraPrincipal } from './areas';
import { ALFA3 } from './codigosDePais';
import { paisDoLugar } from './situar';
import { type Terras, type TesteDePonto, terrasComGente } from './terras';

/** The area of an open country, by its alpha-2 code. */
export function feicaoDoPais(codigo: string): Area | null {
  const alfa3 = ALFA3[codigo.toUpperCase()];
  return alfa3 ? paisComCodigo(alfa3) : null;
}

/** Whether a place belongs to an open country, given by its alpha-2 code. */
export function emPais(lon: number, lat: number, codigo: string): boolean {
  const alfa3 = ALFA3[codigo.toUpperCase()];
  return alfa3 !== undefined && paisDoLugar(lon, lat)?.props.a === alfa3;
}

export const emPortugal: TesteDePonto = (lon, lat) => emPais(lon, lat, 'PT');

/** The view that frames an open country's main land, leaving out distant territories. */
export function vistaDoPais(codigo: string): Vista | null {
  const pais = feicaoDoPais(codigo);
  if (!pais) return null;
  return { ...centroDe(pais), zoom: clamp(1 / Math.max(raioDaTerraPrincipal(pais), 0.0001), 3, 140) };
}

/** The names of the countries where someone works. */
export function paisesComGente(terras: Terras): Set<string> {
  return new Set(
    terrasComGente(terras).flatMap((i) => paisDoLugar(terras.lon[i]!, terras.lat[i]!)?.props.n || []),
  );
}
