export type TipoDeZona = 'terra' | 'concelho' | 'distrito' | 'regiao' | 'pais';

/** The backend stores these keys, so their form can never change. */
export type ChaveDeZona = `${'terra' | 'concelho' | 'distrito' | 'pais'}:${string}`;

export interface Zona {
  tipo: TipoDeZona;
  chave: ChaveDeZona;
  nome: string;
  pai: string | null;
  lon: number;
  lat: number;
  /** Angular radius, in radians. */
  raio: number;
  /** The places inside it, as indices into the `Terras` record it was built with. */
  terras: number[];
}

/** From this zoom on a point stands for its municipality and not for its district. */
export const ZOOM_CONCELHO = 26;

export const DISTRITOS: Readonly<Record<string, string>> = {
  '01': 'Aveiro',
  '02': 'Beja',
  '03': 'Braga',
  '04': 'Bragança',
  '05': 'Castelo Branco',
  '06': 'Coimbra',
  '07': 'Évora',
  '08': 'Faro',
  '09': 'Guarda',
  '10': 'Leiria',
  '11': 'Lisboa',
  '12': 'Portalegre',
  '13': 'Porto',
  '14': 'Santarém',
  '15': 'Setúbal',
  '16': 'Viana do Castelo',
  '17': 'Vila Real',
  '18': 'Viseu',
  RAM: 'Madeira',
  RAA: 'Açores',
};

export function tipoDoDistrito(codigo: string): 'distrito' | 'regiao' {
  return codigo === 'RAM' || codigo === 'RAA' ? 'regiao' : 'distrito';
}

/** A point's cell of 0.001°, latitude first: what makes two points one place. */
export function celula(lon: number, lat: number): string {
  return `${lat.toFixed(3)},${lon.toFixed(3)}`;
}

/** The three decimals of `celula` as a whole number, in which "-0.000" is -1. */
function milesimas(graus: number): number {
  const exatas = 1000 * Math.abs(graus);
  let inteiras = Math.round(exatas);
  // Halfway, the product's own rounding could decide.
  if (Math.abs(exatas - inteiras) > 0.499) inteiras = Math.round(1000 * Number(Math.abs(graus).toFixed(3)));
  return graus < 0 ? -inteiras - 1 : inteiras;
}

/** The same cell as a number, which a phone makes many times faster than the text. */
export function numeroDaCelula(lon: number, lat: number): number {
  return 1e7 * milesimas(lat) + milesimas(lon);
}
