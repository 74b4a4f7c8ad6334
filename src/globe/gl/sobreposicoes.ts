// What is drawn flat over the globe, using the matrices that `desenharQuadro` left in the scene.
import { deFrente, type PontoNoEcra, paraOEcra, visibilidade } from '../camera/camara';
import type { Vetor } from '../geometry/naEsfera';
import { R_LINHA } from '../globo';
import { type Arrumacao, arrumar, CHEIA, eCirculo, esconderDebaixoDaUI, raioDe } from '../layout/arrumacao';
import { type Arrumados, MAX_NOMES } from '../layout/arrumarNomes';
import { ALFA_LETRA, ESTILO_DO_TIPO, espacoDoTipo, type NomesDoMapa } from '../layout/nomesDoMapa';
import { projetar } from '../layout/projetar';
import { type Atlas, cantoDe, esvaziar, pilulaDe } from '../sheets/atlas';
import type { Folha } from '../sheets/folha';
import { type Glifos, POR_CELULA } from '../sheets/glifos';
import type { Sprite } from '../sheets/sprites';
import type { Terras } from '../zones/terras';
import type { Cena } from './cena';
import { abrirLote, desenharLote, porQuad } from './lote';
import { remendarTextura } from './recursos';

/**
 * Ten digits hold any 32-bit count. The array is reused from circle to circle.
 */
const MAX_DIGITOS = 10;
const digitos = new Uint8Array(MAX_DIGITOS);

// Where a glyph's cell gives the origin of its halo, and of its letter.
const HALO = 0;
/**
 * In a cell, numbers 0 and 1 are the halo's place in the sheet and 2 and 3 the letter's. Both
 * share the size in 4 and 5 and the offset from the pen in 6 and 7.
 */
const LETRA = 2;

/** Where a point at `R_LINHA` is on screen. A hidden one keeps its last position, with `a` 0. */
export function ecraDoPonto({ mm, mvp, cam, W, H, pixel }: Cena, ponto: Vetor, saida: PontoNoEcra): void {
  const a = visibilidade(deFrente(mm, ponto[0], ponto[1], ponto[2]) / R_LINHA, cam.d);
  // `W` and `H` are in pixels. Dividing by `pixel` gives a position in points, which
  // `desenharPonto` multiplies back.
  saida.a = a > 0 && paraOEcra(mvp, ponto[0], ponto[1], ponto[2], W / pixel, H / pixel, saida) ? a : 0;
}

export function desenharPonto(cena: Cena, disco: Folha, { x, y, a }: PontoNoEcra): void {
  // The disc is a whole sheet by itself. `abrirLote` compares sheets by identity, so passing a new
  // object each frame would upload it each time.
  if (a <= 0 || !abrirLote(cena, cena.ponto, disco, 1)) return;
  const { w, h } = disco;
  porQuad(cena, cena.ponto, x * cena.pixel - w / 2, y * cena.pixel - h / 2, 0, 0, w, h, a);
  desenharLote(cena, cena.ponto);
}

function porSprite(cena: Cena, atlas: Atlas, sprite: Sprite, x: number, y: number, vis: number): void {
  const canto = cantoDe(atlas, sprite);
  // A sprite that got no place in the sheet is left out of this pass. `desenharMarcadores` repeats
  // the pass when the atlas reports that it ran out.
  if (!canto) return;
  porQuad(cena, cena.marcas, x - sprite.ax, y - sprite.ay, canto.x, canto.y, sprite.w, sprite.h, vis);
}

function porCirculo(cena: Cena, atlas: Atlas, pessoas: number, x: number, y: number, vis: number): void {
  porSprite(cena, atlas, atlas.circulo[raioDe(pessoas)]!, x, y, vis);
  let n = 0;
  let largura = 0;
  // Digits come out last first: 142 is stored as 2, 4, 1 and read back from the end as 1, 4, 2.
  // The sum of the advances then centres the number on `x`. A count of 0 writes no digit.
  for (let resto = pessoas; resto > 0 && n < MAX_DIGITOS; resto = Math.floor(resto / 10)) {
    digitos[n++] = resto % 10;
    largura += atlas.digito[resto % 10]!.avanco;
  }
  let caneta = x - largura / 2;
  while (n > 0) {
    const digito = atlas.digito[digitos[--n]!]!;
    porSprite(cena, atlas, digito, caneta, y, vis);
    caneta += digito.avanco;
  }
}

function porMarcadores(cena: Cena, terras: Terras, A: Arrumacao, atlas: Atlas): void {
  // A group needs at most its circle and ten digits, so 20 groups reserve 220 quads. Opening the
  // batch also sets its quads to 0, which lets a second pass replace the first.
  if (!abrirLote(cena, cena.marcas, atlas, (1 + MAX_DIGITOS) * A.nGrupos)) throw new Error('textura');
  // Backwards, so that the groups laid out first end up on top.
  for (let g = A.nGrupos - 1; g >= 0; g--) {
    const vis = A.gVis[g]!;
    if (vis <= 0) continue;
    const x = A.gx[g]! * cena.pixel;
    const y = A.gy[g]! * cena.pixel;
    const p = A.gPrimeiro[g]!;
    const nome = A.gTipo[g] === CHEIA ? terras.nome[p]! : '';
    if (eCirculo(A, g)) porCirculo(cena, atlas, A.gPessoas[g]!, x, y, vis);
    else porSprite(cena, atlas, pilulaDe(atlas, nome, terras.pessoas[p]!, p === A.escolhida), x, y, vis);
  }
}

/** Lays this frame's markers out, paints those that are new and draws them. */
export function desenharMarcadores(
  cena: Cena,
  terras: Terras,
  A: Arrumacao,
  atlas: Atlas,
  caixasUI: readonly number[],
): void {
  const { L, pixel, marcas: lote } = cena;
  // The layout works in points, so the screen size is divided by `pixel` here and positions are
  // multiplied by it when quads are placed.
  projetar(terras, A, cena.mvp, cena.cam.d, cena.W / pixel, cena.H / pixel);
  arrumar(terras, A);
  esconderDebaixoDaUI(A, caixasUI);

  // A new context starts with a blank texture, and a full sheet starts over with this frame's sprites.
  if (lote.folha !== atlas) esvaziar(atlas);
  porMarcadores(cena, terras, A, atlas);
  // Repeated once only: sprites that do not fit even in an emptied sheet are missing from this
  // frame.
  if (atlas.esgotado) {
    esvaziar(atlas);
    porMarcadores(cena, terras, A, atlas);
  }
  // Must follow the last pass and precede the draw, as the quads already point at these places in
  // the sheet. The texture exists by now, or `porMarcadores` would have thrown.
  for (let novo = atlas.porEnviar.pop(); novo; novo = atlas.porEnviar.pop()) {
    remendarTextura(L, lote.textura!, novo.x, novo.y, novo);
  }
  desenharLote(cena, lote);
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
      // The letters of all names lie in one array: name `i` owns `tam[i]` entries from
      // `inicio[i]`, and each entry is the index of a glyph.
      const letra = nomes.letra[nomes.inicio[i]! + c]!;
      const k = POR_CELULA * letra;
      // The pen stays in unrounded points and `porQuad` rounds each letter by itself, so rounding
      // errors do not add up along a name.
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
  // Room for `MAX_NOMES` names of the greatest length, with two quads per letter. Without a
  // texture the names are skipped, where the markers throw.
  if (!abrirLote(cena, cena.nomes, glifos, 2 * MAX_NOMES * Math.max(1, nomes.maiorNome))) return;
  // All halos first, so that none covers the letter before it.
  escreverNomes(cena, nomes, glifos, arrumados, HALO, alfaHalo);
  escreverNomes(cena, nomes, glifos, arrumados, LETRA, alfaHalo);
  // Both passes filled the same batch, so a single draw keeps their order.
  desenharLote(cena, cena.nomes);
}
