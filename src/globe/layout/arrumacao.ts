import { deFrente, type PontoNoEcra, paraOEcra, visibilidade } from '../camera/camara';
import type { Matriz } from '../camera/matrizes';
import { contarBits, juntarTerra, type Terras } from '../zones/terras';
import { porCaixa, primeiraSobreposta } from './caixas';

// The forms of a marker: a pill with name and count, a pill with the count alone, a cluster.
export const CHEIA = 0;
export const COMPACTA = 1;
export const CIRCULO = 2;

/** A pill's height and the radii of the three cluster circles, in points. */
export const ALTURA = 26;
export const RAIOS = [15, 17, 19] as const;

const MARGEM = 3;
const ALCANCE_DO_TOQUE = 10;

// How far outside the view a place is still laid out, so that its marker slides in.
const FOLGA_X = 80;
const FOLGA_Y = 30;

/** The markers of one `Terras` record. Every array is made once and overwritten each frame. */
export interface Arrumacao {
  // Per place. A position is valid only while `vis` is above 0.
  readonly sx: Float32Array;
  readonly sy: Float32Array;
  readonly vis: Float32Array;
  readonly largCheia: Float32Array;
  readonly largCompacta: Float32Array;
  readonly ordem: Int32Array;
  /** The next place of the same group, -1 after the last. */
  readonly seguinte: Int32Array;
  escolhida: number;

  // Per group: one marker, centred on its first place.
  nGrupos: number;
  readonly gTipo: Uint8Array;
  readonly gx: Float32Array;
  readonly gy: Float32Array;
  readonly gCaixa: Float32Array;
  readonly gRaio: Float32Array;
  readonly gPessoas: Int32Array;
  readonly gVis: Float32Array;
  readonly gPrimeiro: Int32Array;
  readonly gUltimo: Int32Array;
  readonly uniao: Uint32Array;
}

export function criarArrumacao(terras: Terras): Arrumacao {
  const n = Math.max(1, terras.n);
  return {
    sx: new Float32Array(n),
    sy: new Float32Array(n),
    vis: new Float32Array(n),
    largCheia: new Float32Array(n),
    largCompacta: new Float32Array(n),
    ordem: Int32Array.from({ length: n }, (_, i) => i),
    seguinte: new Int32Array(n),
    escolhida: -1,
    nGrupos: 0,
    gTipo: new Uint8Array(n),
    gx: new Float32Array(n),
    gy: new Float32Array(n),
    gCaixa: new Float32Array(4 * n),
    gRaio: new Float32Array(n),
    gPessoas: new Int32Array(n),
    gVis: new Float32Array(n),
    gPrimeiro: new Int32Array(n),
    gUltimo: new Int32Array(n),
    uniao: new Uint32Array(terras.palavras * n),
  };
}

/** Which of `RAIOS` a cluster of this many people takes. */
export function raioDe(pessoas: number): 0 | 1 | 2 {
  if (pessoas >= 1000) return 2;
  return pessoas >= 100 ? 1 : 0;
}

export const eCirculo = (arrumacao: Arrumacao, g: number) => arrumacao.gTipo[g] === CIRCULO;

const noEcra: PontoNoEcra = { x: 0, y: 0, a: 0 };

export function projetar(
  terras: Terras,
  { sx, sy, vis }: Arrumacao,
  modelo: Matriz,
  mvp: Matriz,
  d: number,
  largura: number,
  altura: number,
): void {
  for (let i = 0; i < terras.n; i++) {
    const x = terras.px[i]!;
    const y = terras.py[i]!;
    const z = terras.pz[i]!;
    const a = visibilidade(deFrente(modelo, x, y, z) / terras.raio, d);
    vis[i] = 0;
    if (a <= 0 || !paraOEcra(mvp, x, y, z, largura, altura, noEcra)) continue;
    if (noEcra.x < -FOLGA_X || noEcra.x > largura + FOLGA_X) continue;
    if (noEcra.y < -FOLGA_Y || noEcra.y > altura + FOLGA_Y) continue;
    sx[i] = noEcra.x;
    sy[i] = noEcra.y;
    vis[i] = a;
  }
}

function comparar({ pessoas }: Terras, escolhida: number, a: number, b: number): number {
  return Number(b === escolhida) - Number(a === escolhida) || pessoas[b]! - pessoas[a]! || a - b;
}

function estaOrdenada(terras: Terras, { ordem, escolhida }: Arrumacao): boolean {
  for (let k = 1; k < terras.n; k++) {
    if (comparar(terras, escolhida, ordem[k - 1]!, ordem[k]!) > 0) return false;
  }
  return true;
}

function ordenar(terras: Terras, { ordem, escolhida }: Arrumacao): void {
  ordem.sort((a, b) => comparar(terras, escolhida, a, b));
}

/** The first group from `desde` on that a pill of this width at place `p` would crowd, or -1. */
function grupoNoCaminho(A: Arrumacao, p: number, largura: number, desde: number): number {
  const x = A.sx[p]! - largura / 2 - MARGEM;
  const y = A.sy[p]! - ALTURA / 2 - MARGEM;
  return primeiraSobreposta(A.gCaixa, desde, A.nGrupos, x, y, largura + 2 * MARGEM, ALTURA + 2 * MARGEM);
}

function abrir(terras: Terras, A: Arrumacao, p: number, tipo: typeof CHEIA | typeof COMPACTA): void {
  const g = A.nGrupos++;
  const largura = tipo === CHEIA ? A.largCheia[p]! : A.largCompacta[p]!;
  A.gTipo[g] = tipo;
  A.gx[g] = A.sx[p]!;
  A.gy[g] = A.sy[p]!;
  porCaixa(A.gCaixa, g, A.sx[p]! - largura / 2, A.sy[p]! - ALTURA / 2, largura, ALTURA);
  A.gPessoas[g] = terras.pessoas[p]!;
  A.gVis[g] = A.vis[p]!;
  A.gPrimeiro[g] = p;
  A.gUltimo[g] = p;
  A.seguinte[p] = -1;
}

function juntar(A: Arrumacao, g: number, p: number): void {
  A.seguinte[A.gUltimo[g]!] = p;
  A.seguinte[p] = -1;
  A.gUltimo[g] = p;
  A.gVis[g] = Math.max(A.gVis[g]!, A.vis[p]!);
  A.gTipo[g] = CIRCULO;
}

/** Counts a cluster's distinct people, and gives it the circle's box in place of its first pill's. */
function fecharCirculo(terras: Terras, A: Arrumacao, g: number): void {
  const inicio = g * terras.palavras;
  A.uniao.fill(0, inicio, inicio + terras.palavras);
  for (let p = A.gPrimeiro[g]!; p >= 0; p = A.seguinte[p]!) juntarTerra(A.uniao, inicio, terras, p);
  const pessoas = contarBits(A.uniao, inicio, terras.palavras);
  const raio = RAIOS[raioDe(pessoas)];
  A.gPessoas[g] = pessoas;
  A.gRaio[g] = raio;
  porCaixa(A.gCaixa, g, A.gx[g]! - raio, A.gy[g]! - raio, 2 * raio, 2 * raio);
}

/** Greedy: the selected place first, then the fuller ones, each in the largest form that fits. */
export function arrumar(terras: Terras, A: Arrumacao): void {
  // The order only changes with the selection, and sorting allocates.
  if (!estaOrdenada(terras, A)) ordenar(terras, A);
  A.nGrupos = 0;
  for (let k = 0; k < terras.n; k++) {
    const p = A.ordem[k]!;
    if (A.vis[p]! <= 0) continue;
    const estorvo = grupoNoCaminho(A, p, A.largCheia[p]!, 0);
    if (estorvo < 0) {
      abrir(terras, A, p, CHEIA);
      continue;
    }
    // The compact pill lies within the full one, so the groups already passed cannot be in its way.
    // The selected place takes nobody in.
    const desde = A.gPrimeiro[estorvo] === A.escolhida ? estorvo + 1 : estorvo;
    const anfitriao = grupoNoCaminho(A, p, A.largCompacta[p]!, desde);
    if (anfitriao < 0) abrir(terras, A, p, COMPACTA);
    else juntar(A, anfitriao, p);
  }
  for (let g = 0; g < A.nGrupos; g++) {
    if (eCirculo(A, g)) fecharCirculo(terras, A, g);
  }
}

/** A marker under one of the screen's controls keeps its members, but is neither drawn nor tappable. */
export function esconderDebaixoDaUI({ nGrupos, gCaixa, gVis }: Arrumacao, caixas: readonly number[]): void {
  const n = Math.floor(caixas.length / 4);
  for (let g = 0; g < nGrupos; g++) {
    const k = 4 * g;
    if (primeiraSobreposta(caixas, 0, n, gCaixa[k]!, gCaixa[k + 1]!, gCaixa[k + 2]!, gCaixa[k + 3]!) >= 0)
      gVis[g] = 0;
  }
}

function distanciaAoGrupo(A: Arrumacao, g: number, x: number, y: number): number {
  const dx = Math.abs(x - A.gx[g]!);
  const dy = Math.abs(y - A.gy[g]!);
  if (eCirculo(A, g)) return Math.hypot(dx, dy) - A.gRaio[g]!;
  return Math.hypot(Math.max(0, dx - A.gCaixa[4 * g + 2]! / 2), Math.max(0, dy - ALTURA / 2));
}

/** The visible marker that a tap at this point hits, or -1. */
export function grupoEm(A: Arrumacao, x: number, y: number): number {
  let melhor = -1;
  let menor = Number.POSITIVE_INFINITY;
  for (let g = 0; g < A.nGrupos; g++) {
    const distancia = distanciaAoGrupo(A, g, x, y);
    if (A.gVis[g]! > 0 && distancia < menor) {
      melhor = g;
      menor = distancia;
    }
  }
  return menor <= ALCANCE_DO_TOQUE ? melhor : -1;
}

export function membros({ gPrimeiro, seguinte }: Arrumacao, g: number): number[] {
  const lugares: number[] = [];
  for (let p = gPrimeiro[g]!; p >= 0; p = seguinte[p]!) lugares.push(p);
  return lugares;
}
