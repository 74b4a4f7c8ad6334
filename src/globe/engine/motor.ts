import { centroDasPessoas } from '../camera/balanco';
import type { PontoNoEcra } from '../camera/camara';
import { criarMovimento, type Movimento } from '../camera/movimento';
import type { Vista } from '../camera/vista';
import { naEsfera, type Vetor } from '../geometry/naEsfera';
import { type CamadaFeita, type Cena, MAX_TEXTURA_GARANTIDA, type NomeDeCamada, SUBSTITUI } from '../gl/cena';
import { GLOBO, type LonLat, R_LINHA } from '../globo';
import { type Arrumacao, criarArrumacao } from '../layout/arrumacao';
import { type Arrumados, criarArrumados } from '../layout/arrumarNomes';
import type { NomesDoMapa } from '../layout/nomesDoMapa';
import { CLARO, type CoresGL, converterCores } from '../paletas';
import { type Atlas, criarAtlas, pilulaDe } from '../sheets/atlas';
import type { Folha } from '../sheets/folha';
import type { Glifos } from '../sheets/glifos';
import type { Oficina } from '../sheets/sprites';
import type { Terras } from '../zones/terras';
import type { Zona } from '../zones/zona';

/** What the engine needs of a shared value: it only ever writes them. */
interface Saida {
  set(valor: number): void;
}

export type SaidaDePonto = Record<keyof PontoNoEcra, Saida>;

/** A point of the globe whose place on screen is passed on to a view that follows it. */
export interface Seguido {
  ponto: Vetor;
  ecra: PontoNoEcra;
  escrito: PontoNoEcra;
}

export interface Marcas {
  T: Terras;
  A: Arrumacao;
  F: Atlas;
}

export interface Escolha {
  T: Terras;
  i: number;
}

/** What is drawn. The component replaces these through `atualizar`. */
interface Conteudo {
  /** The screen has focus and the app is in the foreground. */
  ativo: boolean;
  cores: CoresGL;
  neonCor: Float32Array;
  disco: Folha | null;
  coropleto: { porConcelho: Int32Array | null; escuro: boolean };
  altura: number;
  caixasUI: readonly number[];
  terras: Terras | null;
  marcas: Marcas | null;
  nomes: { N: NomesDoMapa; G: Glifos; alfaHalo: number } | null;
  arrumados: Arrumados;
  obstaculos: Float32Array;
  eu: Seguido | null;
  ancora: Seguido | null;
}

/** Whom the engine tells. The component renews these on every render. */
export interface Ouvintes {
  moldura?: Record<'escala' | 'halo' | 'anel', Saida>;
  pino?: SaidaDePonto;
  naAncora?: SaidaDePonto;
  onVista?(vista: Vista): void;
  onToque?(zona: Zona | null): void;
  onZona?(zona: Zona): void;
  onEscolha?(escolha: Escolha | null): void;
  onPrimeiroQuadro?(): void;
}

export const SEM_NEON = 0;
export const NEON_A_ESPERA = -1;

/** One globe's state, kept outside React: gestures and the frame loop change it without a render. */
export interface Motor extends Conteudo {
  readonly movimento: Movimento;
  ouvintes: Ouvintes;
  montado: boolean;
  /** A frame is due even if the view has not moved. */
  mudou: boolean;

  /** Every layer built, for a new GL context to receive, and those the current one still lacks. */
  readonly feitas: Map<NomeDeCamada, CamadaFeita>;
  fila: CamadaFeita[];
  cena: Cena | null;
  /** Counts GL contexts. A loop ends when it is no longer the latest's. */
  geracao: number;
  retomar: (() => void) | null;

  /** The frame time at which the outline appeared, `SEM_NEON` or `NEON_A_ESPERA`. */
  neon: number;
  coropletoPintado: Conteudo['coropleto'] | null;
  readonly molduraEscrita: { zoom: number; anel: number; halo: number };
  desenhou: boolean;
}

/** Room for the screen's own controls among the things that names avoid. */
const MAX_CAIXAS_DE_UI = 8;

/** The places, with the per-frame arrays whose size depends on them. */
function comTerras(terras: Terras | null) {
  const caixas = MAX_CAIXAS_DE_UI + (terras?.n ?? 0);
  return { terras, arrumados: criarArrumados(caixas), obstaculos: new Float32Array(4 * caixas) };
}

export function criarMotor(vista: Vista, rodando: boolean): Motor {
  return {
    ...comTerras(null),
    ativo: true,
    cores: converterCores(CLARO),
    neonCor: new Float32Array(3),
    disco: null,
    coropleto: { porConcelho: null, escuro: false },
    altura: GLOBO.H,
    caixasUI: [],
    marcas: null,
    nomes: null,
    eu: null,
    ancora: null,
    movimento: criarMovimento(vista, rodando),
    ouvintes: {},
    montado: true,
    mudou: true,
    feitas: new Map(),
    fila: [],
    cena: null,
    geracao: 0,
    retomar: null,
    neon: SEM_NEON,
    coropletoPintado: null,
    molduraEscrita: { zoom: Number.NaN, anel: Number.NaN, halo: Number.NaN },
    desenhou: false,
  };
}

export function pedirQuadro(motor: Motor): void {
  motor.mudou = true;
  motor.retomar?.();
}

export function atualizar(motor: Motor, conteudo: Partial<Conteudo>): void {
  Object.assign(motor, conteudo);
  pedirQuadro(motor);
}

export function definirTerras(motor: Motor, terras: Terras | null): void {
  motor.movimento.pessoas = centroDasPessoas(terras);
  atualizar(motor, comTerras(terras));
}

/** Keeps the sheet while the painter and the palette last, and the layout while the places do. */
export function definirMarcas(motor: Motor, T: Terras, oficina: Oficina, escolhida: number): void {
  const { marcas: antes, cena } = motor;
  const F =
    antes?.F.oficina === oficina ? antes.F : criarAtlas(oficina, cena?.maxTextura ?? MAX_TEXTURA_GARANTIDA);
  const medir = (nome: string, pessoas: number) => pilulaDe(F, nome, pessoas, false).pontos;
  const A = antes?.T === T && antes.F === F ? antes.A : criarArrumacao(T, medir);
  A.escolhida = escolhida;
  atualizar(motor, { marcas: { T, A, F } });
}

export function ouvir(motor: Motor, ouvintes: Ouvintes, reduzido: boolean): void {
  motor.ouvintes = ouvintes;
  motor.movimento.reduzido = reduzido;
}

export function seguir({ lon, lat }: LonLat): Seguido {
  return { ponto: naEsfera(lon, lat, R_LINHA), ecra: { x: 0, y: 0, a: 0 }, escrito: { x: 0, y: 0, a: -1 } };
}

/** Keeps a built layer and queues it for the scene. */
export function guardarCamada(motor: Motor, camada: CamadaFeita): void {
  const substituida = SUBSTITUI[camada.nome];
  if (substituida) motor.feitas.delete(substituida);
  motor.feitas.set(camada.nome, camada);
  motor.fila.push(camada);
  pedirQuadro(motor);
}
