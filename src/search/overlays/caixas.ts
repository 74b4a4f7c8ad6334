// Where the screen's own views cover the globe: left, top, width and height of each, in points of the globe's frame, of
// which a box of less height shows the middle. Move one with its overlay.
import { TOPO_DA_FOLHA } from '@/globe/camera/alvos';
import { GLOBO } from '@/globe/globo';

const FUNDO_DAS_FICHAS = 108;
const PE_DA_LEGENDA = 36;

const topoDaCaixa = (altura: number) => (GLOBO.H - altura) / 2;

export const sobAFolha = (altura: number) => [0, topoDaCaixa(altura) + TOPO_DA_FOLHA - 6, GLOBO.W, GLOBO.H];

/** Between the chips and the legend. */
export function faixaLivre(altura: number, alturaDaLegenda: number) {
  const topo = topoDaCaixa(altura);
  return { topo: topo + FUNDO_DAS_FICHAS, fundo: topo + altura - PE_DA_LEGENDA - alturaDaLegenda };
}

export function sobOsControlos(largura: number, altura: number, alturaDaLegenda: number): number[] {
  const corte = (GLOBO.W - largura) / 2;
  const { topo, fundo } = faixaLivre(altura, alturaDaLegenda);
  const fim = topoDaCaixa(altura) + altura;
  const barraEFichas = [0, 0, GLOBO.W, topo];
  const botoes = [328 - corte, fim - 222, 62, 186];
  const legenda = [8 + corte, fundo, 206, alturaDaLegenda];
  const bordaDoPainel = [0, fim - 26, GLOBO.W, GLOBO.H];
  return [...barraEFichas, ...botoes, ...legenda, ...bordaDoPainel];
}
