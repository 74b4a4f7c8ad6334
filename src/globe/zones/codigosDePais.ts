import type { PaisAberto } from '@/rules/places/paises';

export const PORTUGAL = 'PRT';
/** An outline of its own on the world layer, and a part of Cyprus. */
export const CHIPRE_DO_NORTE = 'CYN';

/** The open countries: ISO 3166-1 alpha-2 to alpha-3. */
export const ALFA3: Readonly<Record<string, string>> = {
  AT: 'AUT',
  BE: 'BEL',
  BG: 'BGR',
  CY: 'CYP',
  DE: 'DEU',
  EE: 'EST',
  ES: 'ESP',
  FI: 'FIN',
  FR: 'FRA',
  GR: 'GRC',
  HR: 'HRV',
  IE: 'IRL',
  IT: 'ITA',
  LT: 'LTU',
  LU: 'LUX',
  LV: 'LVA',
  MT: 'MLT',
  NL: 'NLD',
  PT: 'PRT',
  SI: 'SVN',
  SK: 'SVK',
} satisfies Record<PaisAberto, string>;
