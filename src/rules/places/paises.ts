/** The countries that the marketplace is open to, each under its own name. */
export const NOME_PAIS = {
  AT: 'Österreich',
  BE: 'België / Belgique / Belgien',
  BG: 'България',
  CY: 'Κύπρος - Kıbrıs',
  DE: 'Deutschland',
  EE: 'Eesti',
  ES: 'España',
  FI: 'Suomi / Finland',
  FR: 'France',
  GR: 'Ελλάς',
  HR: 'Hrvatska',
  IE: 'Éire / Ireland',
  IT: 'Italia',
  LT: 'Lietuva',
  LU: 'Lëtzebuerg',
  LV: 'Latvija',
  MT: 'Malta',
  NL: 'Nederland',
  PT: 'Portugal',
  SI: 'Slovenija',
  SK: 'Slovensko',
} as const;

/** An ISO 3166-1 alpha-2 code. */
export type PaisAberto = keyof typeof NOME_PAIS;

export const PAISES_ABERTOS = Object.keys(NOME_PAIS) as readonly PaisAberto[];
