// Where the screen's own views cover the globe: left, top, width and height of each, in points of the globe's frame, of
// which a box of less height shows the middle. Move one with its overlay.
import { TOPO_DA_FOLHA } from '@/globe/camera/alvos';
import { GLOBO } from '@/globe/globo';

const topoDaCaixa = (altura: number) => (GLOBO.H - altura) / 2;

export const sobAFolha = (altura: number) => [0, topoDaCaixa(altura) + TOPO_DA_FOLHA - 6, GLOBO.W, GLOBO.H];

export function sobOsControlos(largura: number, altura: number, alturaDaLegenda: number): number[] {
  const corte = (GLOBO.W - largura) / 2;
  const topo = topoDaCaixa(altura);
  const fim = topo + altura;
  const barraEFichas = [0, 0, GLOBO.W, topo + 108];
  const botoes = [328 - corte, fim - 222, 62, 186];
  const legenda = [8 + corte, fim - 36 - alturaDaLegenda, 206, alturaDaLegenda];
  const bordaDoPainel = [0, fim - 26, GLOBO.W, GLOBO.H];
  return [...barraEFichas, ...botoes, ...legenda, ...bordaDoPainel];
}
