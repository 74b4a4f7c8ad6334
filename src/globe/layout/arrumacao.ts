import { acrescentar } from '../acrescentar';
import type { Terras } from '../zones/terras';
import { porCaixa, primeiraSobreposta } from './caixas';
import { celulaEm, criarGrelha, type Grelha, inscrever } from './grelha';

// The forms of a marker: a pill with name and count, a pill with the count alone, a cluster.
export const CHEIA = 0;
export const COMPACTA = 1;
export const CIRCULO = 2;

/** A pill's height and the radii of the three cluster circles, in points. */
export const ALTURA = 26;
export const RAIOS = [15, 17, 19] as const;

const MARGEM = 3;
const ALCANCE_DO_TOQUE = 10;

/** The width of a pill, in points. The compact one has no name. */
type Medir = (nome: string, pessoas: number) => number;

/** The markers of one `Terras` record. Every array is made once and overwritten each frame. */
export interface Arrumacao {
  // Per place. A position is valid only while `vis` is above 0.
  readonly sx: Float32Array;
  readonly sy: Float32Array;
  readonly vis: Float32Array;
  readonly largCompacta: Float32Array;
  /** The fuller places first. */
  readonly ordem: readonly number[];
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

  readonly medir: Medir;
  readonly maiorCompacta: number;
  /** The groups that a compact pill centred in each cell might join. */
  readonly grelha: Grelha;
  /** Per therapist, the last group that counted them. */
  readonly contadoEm: Int32Array;
}

export function criarArrumacao({ n, pessoas, total }: Terras, medir: Medir): Arrumacao {
  const largCompacta = new Float32Array(n);
  const porConta = new Map<number, number[]>();
  for (let p = 0; p < n; p++) acrescentar(porConta, pessoas[p]!, p);
  let maiorCompacta = 0;
  for (const [conta, lugares] of porConta) {
    const largura = medir('', conta);
    for (const p of lugares) largCompacta[p] = largura;
    maiorCompacta = Math.max(maiorCompacta, largura);
  }

  return {
    sx: new Float32Array(n),
    sy: new Float32Array(n),
    vis: new Float32Array(n),
    largCompacta,
    ordem: [...porConta].sort(([a], [b]) => b - a).flatMap(([, lugares]) => lugares),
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
    medir,
    maiorCompacta,
    grelha: criarGrelha(),
    contadoEm: new Int32Array(total),
  };
}

/** Which of `RAIOS` a cluster of this many people takes. */
export function raioDe(pessoas: number): 0 | 1 | 2 {
  if (pessoas >= 1000) return 2;
  return pessoas >= 100 ? 1 : 0;
}

export const eCirculo = (arrumacao: Arrumacao, g: number) => arrumacao.gTipo[g] === CIRCULO;

/** Whether a pill of this width at place `p` keeps clear of every group so far. */
function cabe(A: Arrumacao, p: number, largura: number): boolean {
  const x = A.sx[p]! - largura / 2 - MARGEM;
  const y = A.sy[p]! - ALTURA / 2 - MARGEM;
  return primeiraSobreposta(A.gCaixa, A.nGrupos, x, y, largura + 2 * MARGEM, ALTURA + 2 * MARGEM) < 0;
}

/** Gives a place a marker of its own. Only then is its name measured. */
function abrir(terras: Terras, A: Arrumacao, p: number): void {
  const x = A.sx[p]!;
  const y = A.sy[p]!;
  const largCheia = A.medir(terras.nome[p]!, terras.pessoas[p]!);
  const tipo = cabe(A, p, largCheia) ? CHEIA : COMPACTA;
  const largura = tipo === CHEIA ? largCheia : A.largCompacta[p]!;
  const g = A.nGrupos++;
  A.gTipo[g] = tipo;
  A.gx[g] = x;
  A.gy[g] = y;
  porCaixa(A.gCaixa, g, x - largura / 2, y - ALTURA / 2, largura, ALTURA);
  A.gPessoas[g] = terras.pessoas[p]!;
  A.gVis[g] = A.vis[p]!;
  A.gPrimeiro[g] = p;
  A.gUltimo[g] = p;
  // The selected place takes nobody in. The extra point allows for the boxes' rounding.
  if (p === A.escolhida) return;
  inscrever(A.grelha, g, x, y, (largura + A.maiorCompacta) / 2 + MARGEM + 1, ALTURA + MARGEM + 1);
}

/** Each visible place joins the first group that even its compact pill would crowd, or else opens one. */
function agrupar(terras: Terras, A: Arrumacao): void {
  const { ordem, escolhida, sx, sy, vis, largCompacta, seguinte, gy, gCaixa, gUltimo } = A;
  const { listas, quantos } = A.grelha;
  // A local function is called faster than an imported one.
  const celulaDe = celulaEm;
  const alcance = ALTURA + MARGEM;
  quantos.fill(0);
  for (let k = 0, n = ordem.length; k < n; k++) {
    const p = ordem[k]!;
    if (!vis[p] || p === escolhida) continue;
    const x = sx[p]!;
    const y = sy[p]!;
    const meiaLargura = largCompacta[p]! / 2 + MARGEM;
    const celula = celulaDe(x, y);
    const vizinhos = listas[celula]!;
    let anfitriao = -1;
    for (let v = 0, fim = quantos[celula]!; v < fim; v++) {
      const g = vizinhos[v]!;
      const dy = y - gy[g]!;
      if (dy >= alcance || dy <= -alcance) continue;
      const dx = x - gCaixa[4 * g]!;
      if (dx <= -meiaLargura || dx >= gCaixa[4 * g + 2]! + meiaLargura) continue;
      anfitriao = g;
      break;
    }
    if (anfitriao < 0) {
      abrir(terras, A, p);
    } else {
      seguinte[gUltimo[anfitriao]!] = p;
      gUltimo[anfitriao] = p;
    }
  }
}

/** Counts a cluster's distinct people, and gives it the circle's box in place of its first pill's. */
function fecharCirculo({ gente }: Terras, A: Arrumacao, g: number): void {
  const { seguinte, vis, contadoEm } = A;
  let pessoas = 0;
  let maiorVis = 0;
  for (let p = A.gPrimeiro[g]!; p >= 0; p = seguinte[p]!) {
    if (maiorVis < 1) maiorVis = Math.max(maiorVis, vis[p]!);
    const daqui = gente[p]!;
    for (let k = 0, n = daqui.length; k < n; k++) {
      const pessoa = daqui[k]!;
      if (contadoEm[pessoa] === g) continue;
      contadoEm[pessoa] = g;
      pessoas++;
    }
  }
  const raio = RAIOS[raioDe(pessoas)];
  A.gTipo[g] = CIRCULO;
  A.gVis[g] = maiorVis;
  A.gPessoas[g] = pessoas;
  A.gRaio[g] = raio;
  porCaixa(A.gCaixa, g, A.gx[g]! - raio, A.gy[g]! - raio, 2 * raio, 2 * raio);
}

/** Greedy: the selected place first, then the fuller ones, each in the largest form that fits. */
export function arrumar(terras: Terras, A: Arrumacao): void {
  A.nGrupos = 0;
  if (A.escolhida >= 0 && A.vis[A.escolhida]! > 0) abrir(terras, A, A.escolhida);
  agrupar(terras, A);
  A.contadoEm.fill(-1);
  for (let g = 0; g < A.nGrupos; g++) {
    A.seguinte[A.gUltimo[g]!] = -1;
    if (A.gUltimo[g] !== A.gPrimeiro[g]) fecharCirculo(terras, A, g);
  }
}

/** A marker under one of the screen's controls keeps its members, but is neither drawn nor tappable. */
export function esconderDebaixoDaUI({ nGrupos, gCaixa, gVis }: Arrumacao, caixas: readonly number[]): void {
  const n = Math.floor(caixas.length / 4);
  for (let g = 0; g < nGrupos; g++) {
    const k = 4 * g;
    if (primeiraSobreposta(caixas, n, gCaixa[k]!, gCaixa[k + 1]!, gCaixa[k + 2]!, gCaixa[k + 3]!) >= 0)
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
