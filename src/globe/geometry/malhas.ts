import type { Trabalho } from '../aosPoucos';
import { posicoesNaEsfera } from './naEsfera';
import type { Triangulos } from './triangular';

/** A non-indexed triangle list, three numbers per vertex. On a sphere, a position is its own normal. */
export interface MalhaSolida {
  posicoes: Float32Array;
}

export interface MalhaDosConcelhos extends MalhaSolida {
  /** Per vertex, its municipality's position in the layer. */
  indices: Float32Array;
  nConcelhos: number;
}

/** The longest straight edge, in degrees, that still stays above the sea it cuts across. */
export const PASSO_GRAUS = 4;
const PASSOS_SEM_PAUSA = 4000;

/**
 * Halves longest edges, in place, until each triangle follows the curvature. It starts at corner `desde`,
 * and stops after a few milliseconds' work to say where it got to.
 */
function subdividir(triangulos: Triangulos, desde: number): number {
  const { graus, cantos } = triangulos;
  const { max } = Math;
  let t = desde;
  for (let passos = 0; passos < PASSOS_SEM_PAUSA && t < cantos.length; passos++) {
    const a = 2 * cantos[t]!;
    const b = 2 * cantos[t + 1]!;
    const c = 2 * cantos[t + 2]!;
    const abX = graus[b]! - graus[a]!;
    const abY = graus[b + 1]! - graus[a + 1]!;
    const bcX = graus[c]! - graus[b]!;
    const bcY = graus[c + 1]! - graus[b + 1]!;
    const caX = graus[a]! - graus[c]!;
    const caY = graus[a + 1]! - graus[c + 1]!;
    const ab = max(abX, -abX, abY, -abY);
    const bc = max(bcX, -bcX, bcY, -bcY);
    const ca = max(caX, -caX, caY, -caY);
    if (ab > PASSO_GRAUS && ab >= bc && ab >= ca) partir(triangulos, t, 0, 1);
    else if (bc > PASSO_GRAUS && bc >= ca) partir(triangulos, t, 1, 2);
    else if (ca > PASSO_GRAUS) partir(triangulos, t, 2, 0);
    else t += 3;
  }
  return t;
}

/** Cuts the triangle at `t` through the middle of two of its corners. One half stays; the other goes last. */
function partir({ graus, cantos }: Triangulos, t: number, de: number, para: number): void {
  const a = 2 * cantos[t + de]!;
  const b = 2 * cantos[t + para]!;
  const meio = graus.length / 2;
  const metade = cantos.length;
  graus.push((graus[a]! + graus[b]!) / 2, (graus[a + 1]! + graus[b + 1]!) / 2);
  cantos.push(cantos[t]!, cantos[t + 1]!, cantos[t + 2]!);
  cantos[t + para] = meio;
  cantos[metade + de] = meio;
}

function paraEsfera({ graus, cantos }: Triangulos, raio: number): Float32Array {
  const pontos = posicoesNaEsfera(graus, raio);
  const posicoes = new Float32Array(3 * cantos.length);
  for (let i = 0, k = 0, n = cantos.length; i < n; i++) {
    const ponto = 3 * cantos[i]!;
    posicoes[k++] = pontos[ponto]!;
    posicoes[k++] = pontos[ponto + 1]!;
    posicoes[k++] = pontos[ponto + 2]!;
  }
  return posicoes;
}

function emendar(partes: readonly Float32Array[]): Float32Array {
  const tudo = new Float32Array(partes.reduce((soma, parte) => soma + parte.length, 0));
  let fim = 0;
  for (const parte of partes) {
    tudo.set(parte, fim);
    fim += parte.length;
  }
  return tudo;
}

/** An area: the triangles of each of its polygons. */
type AreaCortada = Iterable<Triangulos>;

export function* geometriaDaTerra(areas: Iterable<AreaCortada>, raio = 1): Trabalho<MalhaSolida> {
  const partes: Float32Array[] = [];
  for (const area of areas) {
    for (const poligono of area) {
      for (let t = 0; t < poligono.cantos.length; ) {
        t = subdividir(poligono, t);
        yield;
      }
      partes.push(paraEsfera(poligono, raio));
    }
  }
  return { posicoes: emendar(partes) };
}

/** Municipalities are small enough to need no subdivision. */
export function* geometriaDosConcelhos(areas: Iterable<AreaCortada>, raio = 1): Trabalho<MalhaDosConcelhos> {
  const concelhos: Float32Array[] = [];
  for (const area of areas) {
    concelhos.push(emendar([...area].map((poligono) => paraEsfera(poligono, raio))));
    yield;
  }
  return {
    posicoes: emendar(concelhos),
    indices: emendar(concelhos.map((posicoes, i) => new Float32Array(posicoes.length / 3).fill(i))),
    nConcelhos: concelhos.length,
  };
}

export function esfera(raio = 1, segmentos = 96, bandas = 48): MalhaSolida {
  const graus: number[] = [];
  const cantos: number[] = [];
  for (let i = 0; i <= bandas; i++) {
    for (let j = 0; j <= segmentos; j++) {
      const sudoeste = graus.length / 2;
      const noroeste = sudoeste + segmentos + 1;
      graus.push((360 * j) / segmentos, (180 * i) / bandas - 90);
      if (i < bandas && j < segmentos) {
        cantos.push(sudoeste, sudoeste + 1, noroeste + 1, sudoeste, noroeste + 1, noroeste);
      }
    }
  }
  return { posicoes: paraEsfera({ graus, cantos }, raio) };
}
