// The kinds of map name, in order of priority.
export const PAIS = 0;
export const DISTRITO = 1;
export const REGIAO = 2;
export const CONCELHO = 3;

type TipoDeNome = typeof PAIS | typeof DISTRITO | typeof REGIAO | typeof CONCELHO;

/** A district's text is its code. The radius is angular, and 0 for an area too small to name. */
export type LinhaDeNome = [tipo: TipoDeNome, texto: string, lon: number, lat: number, raio: number];

export interface TabelaDeNomes {
  v: 1;
  nomes: LinhaDeNome[];
}

export function tabelaDeNomes(): TabelaDeNomes {
  return require('./generated/nomes.json');
}
