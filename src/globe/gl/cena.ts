import type { Camara } from '../camera/camara';
import { criarMatriz, type Matriz } from '../camera/matrizes';
import { ouNada } from '../diagnostico';
import type { Fitas } from '../geometry/linhas';
import { esfera, type MalhaDosConcelhos, type MalhaSolida } from '../geometry/malhas';
import { R_MAR } from '../globo';
import type { Tamanho } from '../sheets/folha';
import { type GL, programas } from './programas';
import { criarBuffer, criarTextura, encherTextura, misturaNormal } from './recursos';

export type NomeDeSolida = 'mar' | 'terra110' | 'pt50' | 'terra50a1' | 'terra50fora' | 'faixaES' | 'terraA1';

export type NomeDeFita =
  | 'costa110'
  | 'costaPT50'
  | 'costa50a1'
  | 'costa50fora'
  | 'costaA1'
  | 'regioes'
  | 'distritos'
  | 'concelhos'
  | 'ptExterior'
  | 'neonExterior'
  | 'neonDistrito'
  | 'neonConcelho';

export type CamadaFeita =
  | { tipo: 'solida'; nome: NomeDeSolida; geo: MalhaSolida }
  | { tipo: 'fitas'; nome: NomeDeFita; fitas: Fitas }
  | { tipo: 'coro'; nome: 'coro'; geo: MalhaDosConcelhos };

export type NomeDeCamada = CamadaFeita['nome'];

/** The coarse layer that a finer one does away with. */
export const SUBSTITUI: Partial<Record<NomeDeCamada, NomeDeCamada>> = {
  terra50fora: 'terra110',
  costa50fora: 'costa110',
};

export const MAX_TEXTURA_GARANTIDA = 2048;
const LOCAIS_DE_ATRIBUTO = 8;

// `n` counts vertices.
export interface Solida {
  pos: WebGLBuffer;
  n: number;
}

interface Fita {
  pos: WebGLBuffer;
  outro: WebGLBuffer;
  lado: WebGLBuffer;
  n: number;
}

/** A sheet, and the quads cut from it this frame. The buffers only ever grow. */
export interface Lote {
  /** The sheet that the texture holds. */
  folha: Tamanho | null;
  textura: WebGLTexture | null;
  buffer: WebGLBuffer | null;
  dados: Float32Array;
  /** Ever longer prefixes of `dados`, so that a frame uploads little more than it wrote. */
  prefixos: Float32Array[];
  quads: number;
}

/** Everything the globe keeps in one GL context. It is dropped with that context. */
export interface Cena {
  readonly L: GL;
  readonly prog: ReturnType<typeof programas>;
  readonly solidas: Map<NomeDeCamada, Solida>;
  readonly fitas: Map<NomeDeCamada, Fita>;
  /** The drawing buffer in pixels, and its pixels per point. */
  readonly W: number;
  readonly H: number;
  readonly pixel: number;

  // Of the last frame drawn, which is what touches are picked against.
  readonly cam: Camara;
  readonly proj: Matriz;
  readonly mv: Matriz;
  readonly mm: Matriz;
  readonly pv: Matriz;
  readonly mvp: Matriz;
  readonly mvSombra: Matriz;
  readonly mmSombra: Matriz;
  readonly mvpSombra: Matriz;

  /** Which vertex attribute arrays are enabled. */
  readonly acesos: boolean[];
  readonly bitsProfundidade: number;
  readonly maxTextura: number;
  coro: (Solida & { idx: WebGLBuffer; nConcelhos: number }) | null;
  coroTex: WebGLTexture | null;
  readonly marcas: Lote;
  readonly nomes: Lote;
  readonly ponto: Lote;

  /** This frame's light, middle and dark land tones. */
  readonly misturaA: Float32Array;
  readonly misturaB: Float32Array;
  readonly misturaC: Float32Array;
  neonAlfa: number;
  neonCor: Float32Array;
}

function criarLote(): Lote {
  return { folha: null, textura: null, buffer: null, dados: new Float32Array(0), prefixos: [], quads: 0 };
}

export function criarCena(L: GL, W: number, H: number, pixel: number): Cena {
  const perguntar = (parametro: number) => Number(ouNada(() => L.getParameter(parametro)));
  const cena: Cena = {
    L,
    prog: programas(L),
    solidas: new Map(),
    fitas: new Map(),
    W,
    H,
    pixel,
    cam: { d: 0, fov: 0, perto: 0, longe: 0 },
    proj: criarMatriz(),
    mv: criarMatriz(),
    mm: criarMatriz(),
    pv: criarMatriz(),
    mvp: criarMatriz(),
    mvSombra: criarMatriz(),
    mmSombra: criarMatriz(),
    mvpSombra: criarMatriz(),
    acesos: Array.from({ length: LOCAIS_DE_ATRIBUTO }, () => false),
    bitsProfundidade: perguntar(L.DEPTH_BITS) || 0,
    maxTextura: perguntar(L.MAX_TEXTURE_SIZE) || MAX_TEXTURA_GARANTIDA,
    coro: null,
    coroTex: null,
    marcas: criarLote(),
    nomes: criarLote(),
    ponto: criarLote(),
    misturaA: new Float32Array(3),
    misturaB: new Float32Array(3),
    misturaC: new Float32Array(3),
    neonAlfa: 0,
    neonCor: new Float32Array(3),
  };
  enviarSolida(cena, 'mar', esfera(R_MAR));
  L.enable(L.DEPTH_TEST);
  L.enable(L.BLEND);
  misturaNormal(L);
  return cena;
}

function remover({ L, solidas, fitas }: Cena, nome: NomeDeCamada | undefined): void {
  if (!nome) return;
  const solida = solidas.get(nome);
  const fita = fitas.get(nome);
  for (const buffer of [solida?.pos, fita?.pos, fita?.outro, fita?.lado]) {
    if (buffer) L.deleteBuffer(buffer);
  }
  solidas.delete(nome);
  fitas.delete(nome);
}

function criarSolida(L: GL, { posicoes }: MalhaSolida): Solida {
  return { pos: criarBuffer(L, posicoes), n: posicoes.length / 3 };
}

function enviarSolida(cena: Cena, nome: NomeDeSolida, geo: MalhaSolida): void {
  if (geo.posicoes.length === 0) return;
  cena.solidas.set(nome, criarSolida(cena.L, geo));
  remover(cena, SUBSTITUI[nome]);
}

function enviarCoro(cena: Cena, geo: MalhaDosConcelhos): void {
  if (geo.posicoes.length === 0) return;
  cena.coro = {
    ...criarSolida(cena.L, geo),
    idx: criarBuffer(cena.L, geo.indices),
    nConcelhos: geo.nConcelhos,
  };
}

/** Empty ribbons remove the layer, which is how an outline loses a part that the next one lacks. */
function enviarFitas(cena: Cena, nome: NomeDeFita, { posicoes, outros, lados, vertices }: Fitas): void {
  const { L } = cena;
  remover(cena, nome);
  if (vertices === 0) return;
  cena.fitas.set(nome, {
    pos: criarBuffer(L, posicoes),
    outro: criarBuffer(L, outros),
    lado: criarBuffer(L, lados),
    n: vertices,
  });
  remover(cena, SUBSTITUI[nome]);
}

export function enviarCamada(cena: Cena, camada: CamadaFeita): void {
  if (camada.tipo === 'solida') enviarSolida(cena, camada.nome, camada.geo);
  else if (camada.tipo === 'coro') enviarCoro(cena, camada.geo);
  else enviarFitas(cena, camada.nome, camada.fitas);
}

/** `cores` holds one RGBA texel per municipality. */
export function pintarCoro(cena: Cena, cores: Uint8Array): void {
  cena.coroTex ??= criarTextura(cena.L);
  if (cena.coroTex) encherTextura(cena.L, cena.coroTex, { w: cores.length / 4, h: 1, pixels: cores });
}

/** The world's land at the finest scale uploaded so far. */
export function terraBase({ solidas }: Cena): Solida | undefined {
  return solidas.get('terra50fora') ?? solidas.get('terra110');
}

export function quadroVazio({ L, W, H }: Cena): void {
  L.viewport(0, 0, W, H);
  L.clearColor(0, 0, 0, 0);
  L.clear(L.COLOR_BUFFER_BIT | L.DEPTH_BUFFER_BIT);
}

/** Enables exactly these attribute locations, touching only those that change. */
export function acender({ L, acesos }: Cena, a: number, b = -1, c = -1): void {
  for (let local = 0; local < LOCAIS_DE_ATRIBUTO; local++) {
    const aceso = local === a || local === b || local === c;
    if (aceso === acesos[local]) continue;
    acesos[local] = aceso;
    if (aceso) L.enableVertexAttribArray(local);
    else L.disableVertexAttribArray(local);
  }
}

export function apontar(
  L: GL,
  local: number,
  buffer: WebGLBuffer,
  floats: number,
  passo = 0,
  desvio = 0,
): void {
  if (local < 0) return;
  L.bindBuffer(L.ARRAY_BUFFER, buffer);
  L.vertexAttribPointer(local, floats, L.FLOAT, false, passo, desvio);
}
