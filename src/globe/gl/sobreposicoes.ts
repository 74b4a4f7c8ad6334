// What is drawn flat over the globe, using the matrices that `desenharQuadro` left in the scene.
import { deFrente, type PontoNoEcra, paraOEcra, visibilidade } from '../camera/camara';
import type { Vetor } from '../geometry/naEsfera';
import { R_LINHA } from '../globo';
import {
  type Arrumacao,
  arrumar,
  CHEIA,
  eCirculo,
  esconderDebaixoDaUI,
  projetar,
  raioDe,
} from '../layout/arrumacao';
import { type Arrumados, MAX_NOMES } from '../layout/arrumarNomes';
import { ALFA_LETRA, ESTILO_DO_TIPO, espacoDoTipo, type NomesDoMapa } from '../layout/nomesDoMapa';
import { type Atlas, POR_SPRITE } from '../sheets/atlas';
import type { Folha } from '../sheets/folha';
import { type Glifos, POR_CELULA } from '../sheets/glifos';
import type { Terras } from '../zones/terras';
import type { Cena } from './cena';
import { abrirLote, desenharLote, porQuad } from './lote';

const MAX_DIGITOS = 10;
const digitos = new Uint8Array(MAX_DIGITOS);

// Where a glyph's cell gives the origin of its halo, and of its letter.
const HALO = 0;
const LETRA = 2;

/** Where a point at `R_LINHA` is on screen. A hidden one keeps its last position, with `a` 0. */
export function ecraDoPonto({ mm, mvp, cam, W, H, pixel }: Cena, ponto: Vetor, saida: PontoNoEcra): void {
  const a = visibilidade(deFrente(mm, ponto[0], ponto[1], ponto[2]) / R_LINHA, cam.d);
  saida.a = a > 0 && paraOEcra(mvp, ponto[0], ponto[1], ponto[2], W / pixel, H / pixel, saida) ? a : 0;
}

export function desenharPonto(cena: Cena, disco: Folha, { x, y, a }: PontoNoEcra): void {
  if (a <= 0 || !abrirLote(cena, cena.ponto, disco, 1)) return;
  const { w, h } = disco;
  porQuad(cena, cena.ponto, x * cena.pixel - w / 2, y * cena.pixel - h / 2, 0, 0, w, h, a);
  desenharLote(cena, cena.ponto);
}

function porSprite(cena: Cena, { sp }: Atlas, sprite: number, x: number, y: number, vis: number): void {
  const k = POR_SPRITE * sprite;
  if (sp[k + 2] === 0) return;
  porQuad(cena, cena.marcas, x - sp[k + 4]!, y - sp[k + 5]!, sp[k]!, sp[k + 1]!, sp[k + 2]!, sp[k + 3]!, vis);
}

function porCirculo(cena: Cena, atlas: Atlas, pessoas: number, x: number, y: number, vis: number): void {
  porSprite(cena, atlas, atlas.circulo[raioDe(pessoas)]!, x, y, vis);
  let n = 0;
  let largura = 0;
  for (let resto = pessoas; resto > 0 && n < MAX_DIGITOS; resto = Math.floor(resto / 10)) {
    digitos[n++] = resto % 10;
    largura += atlas.avanco[resto % 10]!;
  }
  let caneta = x - largura / 2;
  while (n > 0) {
    const digito = digitos[--n]!;
    porSprite(cena, atlas, atlas.digito[digito]!, caneta, y, vis);
    caneta += atlas.avanco[digito]!;
  }
}

/** Lays this frame's markers out and draws them. */
export function desenharMarcadores(
  cena: Cena,
  terras: Terras,
  A: Arrumacao,
  atlas: Atlas,
  caixasUI: readonly number[],
): void {
  if (!abrirLote(cena, cena.marcas, atlas, (1 + MAX_DIGITOS) * terras.n + 1)) throw new Error('textura');
  const { pixel } = cena;
  projetar(terras, A, cena.mm, cena.mvp, cena.cam.d, cena.W / pixel, cena.H / pixel);
  arrumar(terras, A);
  esconderDebaixoDaUI(A, caixasUI);

  // Backwards, so that the groups laid out first end up on top.
  for (let g = A.nGrupos - 1; g >= 0; g--) {
    const vis = A.gVis[g]!;
    if (vis <= 0) continue;
    const x = A.gx[g]! * pixel;
    const y = A.gy[g]! * pixel;
    const pilulas = A.gTipo[g] === CHEIA ? atlas.cheia : atlas.compacta;
    if (eCirculo(A, g)) porCirculo(cena, atlas, A.gPessoas[g]!, x, y, vis);
    else porSprite(cena, atlas, pilulas[A.gPrimeiro[g]!]!, x, y, vis);
  }
  desenharLote(cena, cena.marcas);
}

function escreverNomes(
  cena: Cena,
  nomes: NomesDoMapa,
  glifos: Glifos,
  arrumados: Arrumados,
  parte: typeof HALO | typeof LETRA,
  alfaHalo: number,
): void {
  for (let m = 0; m < arrumados.n; m++) {
    const i = arrumados.i[m]!;
    const tipo = nomes.tipo[i]!;
    const cel = glifos.cel[ESTILO_DO_TIPO[tipo]!]!;
    const avanco = glifos.avanco[ESTILO_DO_TIPO[tipo]!]!;
    const vis = parte === HALO ? alfaHalo : ALFA_LETRA[tipo]!;
    let caneta = arrumados.x[m]!;
    for (let c = 0; c < nomes.tam[i]!; c++) {
      const letra = nomes.letra[nomes.inicio[i]! + c]!;
      const k = POR_CELULA * letra;
      const x = caneta * cena.pixel - cel[k + 6]!;
      const y = arrumados.y[m]! * cena.pixel - cel[k + 7]!;
      porQuad(cena, cena.nomes, x, y, cel[k + parte]!, cel[k + parte + 1]!, cel[k + 4]!, cel[k + 5]!, vis);
      caneta += avanco[letra]! + espacoDoTipo(tipo);
    }
  }
}

export function desenharNomes(
  cena: Cena,
  nomes: NomesDoMapa,
  glifos: Glifos,
  arrumados: Arrumados,
  alfaHalo: number,
): void {
  if (!abrirLote(cena, cena.nomes, glifos, 2 * MAX_NOMES * Math.max(1, nomes.maiorNome))) return;
  // All halos first, so that none covers the letter before it.
  escreverNomes(cena, nomes, glifos, arrumados, HALO, alfaHalo);
  escreverNomes(cena, nomes, glifos, arrumados, LETRA, alfaHalo);
  desenharLote(cena, cena.nomes);
}
