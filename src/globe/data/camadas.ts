import type { Feature, FeatureCollection, MultiLineString, MultiPolygon, Polygon } from 'geojson';
import { feature, mesh, meshArcs } from 'topojson-client';
import type { GeometryCollection, Topology } from 'topojson-specification';
import { ouNada } from '../diagnostico';

export interface Propriedades {
  /** Name. */
  n?: string;
  /** A country's ISO alpha-3 code. */
  a?: string;
  /** The ISO alpha-3 code of a region's country. */
  c?: string;
  /** The larger grouping that a region belongs to. */
  r?: string;
  /** District code: "01" to "18", "RAM" or "RAA". */
  d?: string;
  /** Label point. */
  lx?: number;
  ly?: number;
}

export type Feicao = Feature<Polygon | MultiPolygon, Propriedades>;
export type Feicoes = FeatureCollection<Polygon | MultiPolygon, Propriedades>;
export type Topologia = Topology<Record<string, GeometryCollection<Propriedades>>> & {
  aproximado?: boolean;
};

/** The geometry on one side of an arc. An outer arc has the same geometry on both. */
export interface Lado {
  properties?: Propriedades;
}

export interface FiltroDeArcos {
  /** Names the mesh in the cache, so no two filters may share it. */
  nome: string;
  arco: (a: Lado, b: Lado) => boolean;
}

// `require` keeps each file unevaluated until its layer is first asked for.
const FONTES = {
  mundo110: { objeto: 'countries', ler: (): Topologia => require('./mundo110.json') },
  mundo50: { objeto: 'countries', ler: (): Topologia => require('./mundo50.json') },
  regioes: { objeto: 'admin1', ler: (): Topologia => require('./regioes.json') },
  portugal: { objeto: 'concelhos', ler: (): Topologia => require('./generated/portugal.json') },
};

export type Fonte = keyof typeof FONTES;

const feicoes = new Map<string, Feicoes>();
const malhas = new Map<string, MultiLineString>();

function objetoDe(fonte: Fonte, objeto: string) {
  const encontrado = FONTES[fonte].ler().objects[objeto];
  if (!encontrado) throw new Error(`camada ${fonte} sem o objeto ${objeto}`);
  return encontrado;
}

/** A layer object's features, decoded once per run. */
export function camada(fonte: Fonte, objeto = FONTES[fonte].objeto): Feicoes {
  const chave = `${fonte}:${objeto}`;
  let colecao = feicoes.get(chave);
  if (!colecao) {
    colecao = feature(FONTES[fonte].ler(), objetoDe(fonte, objeto)) as Feicoes;
    feicoes.set(chave, colecao);
  }
  return colecao;
}

/** The arcs that a filter keeps; without one, the borders between two different geometries. */
export function malhaInterior(
  fonte: Fonte,
  objeto = FONTES[fonte].objeto,
  filtro?: FiltroDeArcos,
): MultiLineString {
  const chave = filtro ? `${fonte}:${objeto}:${filtro.nome}` : `${fonte}:${objeto}`;
  let malha = malhas.get(chave);
  if (!malha) {
    malha = mesh(FONTES[fonte].ler(), objetoDe(fonte, objeto), (a, b) =>
      filtro ? filtro.arco(a, b) : a !== b,
    );
    malhas.set(chave, malha);
  }
  return malha;
}

/** One feature, by its position in the layer, decoded anew. */
export function feicaoDe(fonte: Fonte, i: number, objeto = FONTES[fonte].objeto): Feicao {
  return feature(FONTES[fonte].ler(), objetoDe(fonte, objeto).geometries[i]!) as Feicao;
}

/** The lines of a filtered mesh, each decoded when its turn comes and none kept. */
export function* linhasDe(fonte: Fonte, arco: FiltroDeArcos['arco'], objeto = FONTES[fonte].objeto) {
  const topologia = FONTES[fonte].ler();
  for (const arcs of meshArcs(topologia, objetoDe(fonte, objeto), arco).arcs) {
    yield feature(topologia, { type: 'LineString', arcs });
  }
}

/** Every geometry's properties, in layer order, without decoding anything. */
export function propriedadesDe(fonte: Fonte, objeto = FONTES[fonte].objeto): Propriedades[] {
  return FONTES[fonte].ler().objects[objeto]?.geometries.map((g) => g.properties ?? {}) ?? [];
}

export function temCamada(fonte: Fonte, objeto = FONTES[fonte].objeto, comoMalha = false): boolean {
  return (comoMalha ? malhas : feicoes).has(`${fonte}:${objeto}`);
}

/** Decodes in a later task, then calls back. Does neither when the object is already decoded. */
export function carregarEmFundo(
  fonte: Fonte,
  objeto: string | undefined,
  feito: () => void,
  comoMalha = false,
): void {
  if (temCamada(fonte, objeto, comoMalha)) return;
  setTimeout(() => {
    if (ouNada(() => (comoMalha ? malhaInterior(fonte, objeto) : camada(fonte, objeto)))) feito();
  }, 0);
}

/** True when the build carries the approximate municipalities in place of the official map. */
export function mapaAproximado(): boolean {
  return FONTES.portugal.ler().aproximado === true;
}
