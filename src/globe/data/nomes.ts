// The kinds of map name, in order of priority.
export const PAIS = 0;
export const DISTRITO = 1;
export const REGIAO = 2;
export const CONCELHO = 3;

type TipoDeNome = typeof PAIS | typeof DISTRITO | typeof REGIAO | typeof CONCELHO;

/** How far an area's own land runs from the point of its name, in radians. */
export type Alcance = [norte: number, sul: number, leste: number, oeste: number];

/**
 * A district's text is its code. The radius is angular, and 0 for an area too small to name.
 * Without a reach, the area is taken to be round.
 */
export type LinhaDeNome = [
  tipo: TipoDeNome,
  texto: string,
  lon: number,
  lat: number,
  raio: number,
  alcance?: Alcance,
];

export interface TabelaDeNomes {
  v: 1;
  nomes: LinhaDeNome[];
}

export function tabelaDeNomes(): TabelaDeNomes {
  return require('./generated/nomes.json');
}
