import type { ClientePasseTier } from '@/rules/pass/escada';
import type { PasseTier } from '@/rules/pass/patamares';

/** A chip is filled with `medio`, bordered with `escuro` and lettered in `tinta`; `claro` is for dark surfaces. */
export type Metal = { claro: string; medio: string; escuro: string; tinta: string };

export const METAIS = {
  aco: { claro: '#c9d6d4', medio: '#8fa5a1', escuro: '#4d6663', tinta: '#13302d' },
  bronze: { claro: '#f6d3b5', medio: '#c98b64', escuro: '#7f4a2c', tinta: '#2b160a' },
  prata: { claro: '#ffffff', medio: '#bfc8cd', escuro: '#6c767c', tinta: '#1d2629' },
  ouro: { claro: '#fff3c4', medio: '#e6bd76', escuro: '#9a6a1c', tinta: '#2e1f05' },
  platina: { claro: '#f7f9ff', medio: '#c3cadf', escuro: '#69728f', tinta: '#161b2b' },
  diamante: { claro: '#f2fdff', medio: '#8fdcec', escuro: '#1f7f96', tinta: '#04262f' },
} as const satisfies Record<string, Metal>;

export function metalDoPatamar(patamar: PasseTier): Metal {
  return METAIS[patamar === 'nenhum' ? 'aco' : patamar];
}

const METAIS_DO_CLIENTE: Partial<Record<ClientePasseTier, Metal>> = {
  novo: METAIS.aco,
  fiel: METAIS.prata,
  ouro: METAIS.ouro,
};

export function metalDoCliente(patamar: ClientePasseTier): Metal {
  return METAIS_DO_CLIENTE[patamar] ?? METAIS.bronze;
}

/** The stops of a metal's sheen, ready to spread on a `LinearGradient`. */
export function paragensDoMetal({ claro, medio, escuro }: Metal) {
  return { colors: [claro, medio, escuro, medio, claro], locations: [0, 0.28, 0.55, 0.8, 1] } as const;
}
