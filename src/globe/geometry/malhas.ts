import earcut from 'earcut';
import { naEsfera } from './naEsfera';
import { type Forma, porAnel } from './porAnel';

/** A non-indexed triangle list, three numbers per vertex. */
export interface MalhaSolida {
  posicoes: Float32Array;
  normais: Float32Array;
}

export interface MalhaDosConcelhos extends MalhaSolida {
  /** Per vertex, its municipality's position in the layer. */
  indices: Float32Array;
  nConcelhos: number;
}

/** The longest straight edge, in degrees, that still stays above the sea it cuts across. */
export const PASSO_GRAUS = 4;
const MAX_PASSOS = 4_000_000;

/** Maps a flat list of longitudes and latitudes to the sphere. */
export function posicoesNaEsfera(graus: readonly number[], raio: number): Float32Array {
  const posicoes = new Float32Array((graus.length / 2) * 3);
  for (let i = 0; i < graus.length / 2; i++) {
    posicoes.set(naEsfera(graus[2 * i]!, graus[2 * i + 1]!, raio), 3 * i);
  }
  return posicoes;
}

export function comNormais(posicoes: Float32Array, raio: number): MalhaSolida {
  return { posicoes, normais: posicoes.map((v) => v / raio) };
}

function paraEsfera(graus: readonly number[], raio: number): MalhaSolida {
  return comNormais(posicoesNaEsfera(graus, raio), raio);
}

/** Appends the triangles of every polygon, as longitudes and latitudes. */
function triangular(formas: readonly Forma[], graus: number[]): void {
  porAnel(formas, (aneis) => {
    if ((aneis[0]?.length ?? 0) < 3) return;
    const plano: number[] = [];
    const buracos: number[] = [];
    for (const anel of aneis) {
      if (plano.length > 0) buracos.push(plano.length / 2);
      for (const ponto of anel) plano.push(ponto[0]!, ponto[1]!);
    }
    for (const v of earcut(plano, buracos, 2)) graus.push(plano[2 * v]!, plano[2 * v + 1]!);
  });
}

/** Empties a stack of triangles, halving longest edges until they all follow the curvature. */
function subdividir(pilha: number[]): number[] {
  const feitos: number[] = [];
  for (let passos = 0; pilha.length > 0 && passos < MAX_PASSOS; passos++) {
    const y3 = pilha.pop()!;
    const x3 = pilha.pop()!;
    const y2 = pilha.pop()!;
    const x2 = pilha.pop()!;
    const y1 = pilha.pop()!;
    const x1 = pilha.pop()!;
    const lado12 = Math.max(Math.abs(x2 - x1), Math.abs(y2 - y1));
    const lado23 = Math.max(Math.abs(x3 - x2), Math.abs(y3 - y2));
    const lado31 = Math.max(Math.abs(x1 - x3), Math.abs(y1 - y3));
    const maior = Math.max(lado12, lado23, lado31);

    if (maior <= PASSO_GRAUS) {
      feitos.push(x1, y1, x2, y2, x3, y3);
    } else if (maior === lado12) {
      const [x, y] = [(x1 + x2) / 2, (y1 + y2) / 2];
      pilha.push(x1, y1, x, y, x3, y3, x, y, x2, y2, x3, y3);
    } else if (maior === lado23) {
      const [x, y] = [(x2 + x3) / 2, (y2 + y3) / 2];
      pilha.push(x1, y1, x2, y2, x, y, x1, y1, x, y, x3, y3);
    } else {
      const [x, y] = [(x3 + x1) / 2, (y3 + y1) / 2];
      pilha.push(x1, y1, x2, y2, x, y, x, y, x2, y2, x3, y3);
    }
  }
  return feitos;
}

export function geometriaDaTerra(formas: readonly Forma[], raio = 1): MalhaSolida {
  const graus: number[] = [];
  triangular(formas, graus);
  return paraEsfera(subdividir(graus), raio);
}

/** Municipalities are small enough to need no subdivision. */
export function geometriaDosConcelhos(formas: readonly Forma[], raio = 1): MalhaDosConcelhos {
  const graus: number[] = [];
  const indices: number[] = [];
  formas.forEach((forma, i) => {
    triangular([forma], graus);
    while (indices.length < graus.length / 2) indices.push(i);
  });
  return {
    ...paraEsfera(graus, raio),
    indices: new Float32Array(indices),
    nConcelhos: formas.length,
  };
}

export function esfera(raio = 1, segmentos = 96, bandas = 48): MalhaSolida {
  const graus: number[] = [];
  for (let i = 0; i < bandas; i++) {
    const sul = (180 * i) / bandas - 90;
    const norte = (180 * (i + 1)) / bandas - 90;
    for (let j = 0; j < segmentos; j++) {
      const oeste = (360 * j) / segmentos;
      const leste = (360 * (j + 1)) / segmentos;
      graus.push(oeste, sul, leste, sul, leste, norte, oeste, sul, leste, norte, oeste, norte);
    }
  }
  return paraEsfera(graus, raio);
}
