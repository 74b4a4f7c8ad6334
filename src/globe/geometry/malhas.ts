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
      yield;
      partes.push(paraEsfera(poligono, raio));
      yield;
    }
  }
  return { posicoes: emendar(partes) };
}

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
