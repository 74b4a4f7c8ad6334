import { RAIO_DA_TERRA_KM } from '@/rules/places/esfera';
import { comNormais, type MalhaSolida, PASSO_GRAUS, posicoesNaEsfera } from './malhas';
import type { Vetor } from './naEsfera';
import { type Forma, porAnel } from './porAnel';

/** A line list: two vertices, six numbers, per piece. */
export interface LinhasNaEsfera {
  posicoes: Float32Array;
}

/** Vertices that the ribbon program moves sideways, to a width in pixels. */
export interface Fitas {
  posicoes: Float32Array;
  /** A point further along the piece, which gives the vertex its direction on screen. */
  outros: Float32Array;
  lados: Float32Array;
  vertices: number;
}

// A piece's two triangles: which end each vertex is at, and which side it moves to.
const PONTAS = [0, 1, 1, 0, 1, 0] as const;
const LADOS = [1, 1, -1, 1, -1, -1] as const;

/** How far a band's pieces overlap, to close the gaps at their joints. */
const EXTENSAO_KM = 0.3;

export function geometriaDasLinhas(formas: readonly Forma[], raio = 1): LinhasNaEsfera {
  const graus: number[] = [];
  porAnel(formas, (aneis) => {
    for (const anel of aneis) {
      for (let i = 1; i < anel.length; i++) {
        const lon = anel[i - 1]![0]!;
        const lat = anel[i - 1]![1]!;
        const dLon = anel[i]![0]! - lon;
        const dLat = anel[i]![1]! - lat;
        const n = Math.max(1, Math.ceil(Math.max(Math.abs(dLon), Math.abs(dLat)) / PASSO_GRAUS));
        for (let k = 0; k < n; k++) {
          graus.push(lon + (dLon * k) / n, lat + (dLat * k) / n);
          graus.push(lon + (dLon * (k + 1)) / n, lat + (dLat * (k + 1)) / n);
        }
      }
    }
  });
  return { posicoes: posicoesNaEsfera(graus, raio) };
}

export function fitasDe({ posicoes: linhas }: LinhasNaEsfera): Fitas {
  const vertices = Math.floor(linhas.length / 6) * 6;
  const posicoes = new Float32Array(vertices * 3);
  const outros = new Float32Array(vertices * 3);
  const lados = new Float32Array(vertices);
  for (let v = 0; v < vertices; v++) {
    const canto = v % 6;
    const peca = v - canto;
    lados[v] = LADOS[canto]!;
    for (let eixo = 0; eixo < 3; eixo++) {
      const a = linhas[peca + eixo]!;
      const b = linhas[peca + 3 + eixo]!;
      // The far end looks beyond itself, so that both ends agree on which side is which.
      posicoes[3 * v + eixo] = PONTAS[canto] ? b : a;
      outros[3 * v + eixo] = PONTAS[canto] ? 2 * b - a : b;
    }
  }
  return { posicoes, outros, lados, vertices };
}

function somar(a: Vetor, b: Vetor, vezes: number): Vetor {
  return [a[0] + b[0] * vezes, a[1] + b[1] * vezes, a[2] + b[2] * vezes];
}

function comComprimento(v: Vetor, comprimento: number): Vetor {
  return somar([0, 0, 0], v, comprimento / (Math.hypot(...v) || 1));
}

function produtoExterno(a: Vetor, b: Vetor): Vetor {
  return [a[1] * b[2] - a[2] * b[1], a[2] * b[0] - a[0] * b[2], a[0] * b[1] - a[1] * b[0]];
}

/** A band of fixed width on the ground along lines built at the same radius. */
export function faixaNaEsfera(linhas: LinhasNaEsfera, meiaLarguraKm: number, raio = 1): MalhaSolida {
  const meia = meiaLarguraKm / RAIO_DA_TERRA_KM;
  const extensao = Math.min(meiaLarguraKm, EXTENSAO_KM) / RAIO_DA_TERRA_KM;
  const p = linhas.posicoes;
  const posicoes: number[] = [];
  for (let i = 0; i + 6 <= p.length; i += 6) {
    const a: Vetor = [p[i]!, p[i + 1]!, p[i + 2]!];
    const b: Vetor = [p[i + 3]!, p[i + 4]!, p[i + 5]!];
    const peca = somar(b, a, -1);
    if (Math.hypot(...peca) < 1e-12) continue;
    const direcao = comComprimento(peca, 1);
    const lado = comComprimento(produtoExterno(a, direcao), meia);
    const pontas = [somar(a, direcao, -extensao), somar(b, direcao, extensao)] as const;
    PONTAS.forEach((ponta, canto) => {
      posicoes.push(...comComprimento(somar(pontas[ponta], lado, LADOS[canto]!), raio));
    });
  }
  return comNormais(new Float32Array(posicoes), raio);
}
