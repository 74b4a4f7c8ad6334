// Screen-aligned quads cut from a sheet: the markers, the names and the you-are-here dot.
import type { Folha, Tamanho } from '../sheets/folha';
import { acender, apontar, type Cena, type Lote } from './cena';
import {
  criarBuffer,
  criarTextura,
  encherTextura,
  misturaNormal,
  premultiplicado,
  usarTextura,
} from './recursos';

// A vertex is x and y in clip space, u and v, and an opacity.
const FLOATS_POR_VERTICE = 5;
const BYTES_POR_VERTICE = 4 * FLOATS_POR_VERTICE;
const FLOATS_POR_QUAD = 6 * FLOATS_POR_VERTICE;
const QUADS_POR_PREFIXO = 64;

function reservar({ L }: Cena, lote: Lote, quads: number): void {
  const prefixos = Math.ceil(quads / QUADS_POR_PREFIXO);
  if (prefixos <= lote.prefixos.length) return;
  const floats = QUADS_POR_PREFIXO * FLOATS_POR_QUAD;
  const dados = new Float32Array(prefixos * floats);
  if (lote.buffer) L.deleteBuffer(lote.buffer);
  lote.buffer = criarBuffer(L, dados, L.DYNAMIC_DRAW);
  lote.dados = dados;
  lote.prefixos = Array.from({ length: prefixos }, (_, i) => dados.subarray(0, (i + 1) * floats));
}

/** Starts a frame's quads, uploading the sheet if it is a new one. False when it has no texture. */
export function abrirLote(cena: Cena, lote: Lote, folha: Folha | Tamanho, maxQuads: number): boolean {
  const { L } = cena;
  lote.quads = 0;
  reservar(cena, lote, maxQuads);
  if (lote.folha === folha) return true;
  if (lote.textura) L.deleteTexture(lote.textura);
  lote.textura = criarTextura(L);
  lote.folha = lote.textura ? folha : null;
  if (!lote.textura) return false;
  encherTextura(L, lote.textura, folha);
  return true;
}

/** Puts the sheet's rectangle at (`u`, `v`) with its top left on the whole pixel nearest (`x`, `y`). */
export function porQuad(
  { W, H }: Cena,
  lote: Lote,
  x: number,
  y: number,
  u: number,
  v: number,
  largura: number,
  altura: number,
  vis: number,
): void {
  const { dados, folha } = lote;
  const k = lote.quads * FLOATS_POR_QUAD;
  if (!folha || k >= dados.length) return;
  const esquerda = Math.round(x);
  const topo = Math.round(y);
  // One attribute at a time. The vertices are the corners top left, top right and bottom right,
  // then top left, bottom right and bottom left.
  dados[k] = dados[k + 15] = dados[k + 25] = (esquerda / W) * 2 - 1;
  dados[k + 5] = dados[k + 10] = dados[k + 20] = ((esquerda + largura) / W) * 2 - 1;
  dados[k + 1] = dados[k + 6] = dados[k + 16] = 1 - (topo / H) * 2;
  dados[k + 11] = dados[k + 21] = dados[k + 26] = 1 - ((topo + altura) / H) * 2;
  dados[k + 2] = dados[k + 17] = dados[k + 27] = u / folha.w;
  dados[k + 7] = dados[k + 12] = dados[k + 22] = (u + largura) / folha.w;
  dados[k + 3] = dados[k + 8] = dados[k + 18] = v / folha.h;
  dados[k + 13] = dados[k + 23] = dados[k + 28] = (v + altura) / folha.h;
  dados[k + 4] = dados[k + 9] = dados[k + 14] = dados[k + 19] = dados[k + 24] = dados[k + 29] = vis;
  lote.quads++;
}

export function desenharLote(cena: Cena, { textura, buffer, prefixos, quads }: Lote): void {
  if (!textura || !buffer || quads === 0) return;
  const { L } = cena;
  const { marca } = cena.prog;
  L.useProgram(marca.p);
  usarTextura(L, textura);
  L.uniform1i(marca.u.folha, 0);
  L.bindBuffer(L.ARRAY_BUFFER, buffer);
  L.bufferSubData(L.ARRAY_BUFFER, 0, prefixos[Math.floor((quads - 1) / QUADS_POR_PREFIXO)]!);
  acender(cena, marca.pos, marca.uv, marca.vis);
  apontar(L, marca.pos, buffer, 2, BYTES_POR_VERTICE, 0);
  apontar(L, marca.uv, buffer, 2, BYTES_POR_VERTICE, 8);
  apontar(L, marca.vis, buffer, 1, BYTES_POR_VERTICE, 16);
  premultiplicado(L);
  L.disable(L.DEPTH_TEST);
  L.drawArrays(L.TRIANGLES, 0, 6 * quads);
  L.enable(L.DEPTH_TEST);
  misturaNormal(L);
}
