import type { MarcoDaEstrada } from '@/rules/pass/premios';

export const MEDALHAO = 80;
export const TOPO_DA_PARAGEM = 14;
export const ALTURA_DA_PASSAGEM = 52;

const FOLGA_DO_CENTRO = 24;
const ENCAIXE = 80;
const LINHA_DA_REVELACAO = 80;
const MARGEM_DA_REVELACAO = 40;

export const temPremios = (marco: MarcoDaEstrada | undefined) => !!marco && marco.premios.length > 0;

/** How far a stop is pulled up: consecutive reward stops stand on opposite sides, so they interleave. */
export function encaixe(marcos: readonly MarcoDaEstrada[], i: number): number {
  return temPremios(marcos[i]) && temPremios(marcos[i - 1]) ? ENCAIXE : 0;
}

/**
 * Each stop's centre by level, or null until all are measured. It is added up from the heights, because a
 * browser reports no layout for a stop that only moved.
 */
export function centrosDosMarcos(marcos: readonly MarcoDaEstrada[], alturas: ReadonlyMap<number, number>) {
  const centros = new Map<number, number>();
  let fundo = 0;
  for (const [i, marco] of marcos.entries()) {
    const altura = temPremios(marco) ? alturas.get(marco.nivel) : ALTURA_DA_PASSAGEM;
    if (altura === undefined) return null;
    const topo = fundo - encaixe(marcos, i);
    centros.set(marco.nivel, topo + (temPremios(marco) ? TOPO_DA_PARAGEM + MEDALHAO / 2 : altura / 2));
    fundo = topo + altura;
  }
  return centros;
}

export const fimDaPista = (centros: ReadonlyMap<number, number>) => Math.max(0, ...centros.values());

/** The fill passes the stop reached and goes `pct` of the way to the next. */
export function alturaDoEnchimento(centros: ReadonlyMap<number, number>, nivel: number, pct: number): number {
  const de = centros.get(nivel) ?? 0;
  const ate = centros.get(Math.max(nivel, 0) + 1);
  return ate === undefined ? fimDaPista(centros) : de + ((ate - de) * pct) / 100;
}

/** The width of a stop's column, and the length of the line from its medallion to the track. */
export function colunas(largura: number) {
  const coluna = largura / 2 - FOLGA_DO_CENTRO;
  return { coluna, ligacao: Math.max(0, largura / 2 - coluna / 2 - MEDALHAO / 2) };
}

/** How far down the road the window reaches, in whole rows so that it seldom changes. */
export function profundidadeVisivel(rolagem: number, alturaDaJanela: number, topoDaEstrada: number): number {
  'worklet';
  const alcance = rolagem + alturaDaJanela - topoDaEstrada - MARGEM_DA_REVELACAO;
  return Math.floor(alcance / LINHA_DA_REVELACAO) * LINHA_DA_REVELACAO;
}
