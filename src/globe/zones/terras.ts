import { naEsfera } from '../geometry/naEsfera';
import { celula } from './zona';

/** One place where one therapist works. */
export interface PontoNoGlobo {
  massagista_id: string;
  lat: number;
  lng: number;
  terra: string | null;
}

/**
 * The places on the globe, as flat arrays indexed by place. Each place has a bitset of its
 * therapists, so a count over several places is an OR and never counts anyone twice.
 */
export interface Terras {
  readonly n: number;
  /** Radius of the sphere that `px`, `py` and `pz` lie on. */
  readonly raio: number;
  /** Bit k of a bitset stands for `ids[k]`. */
  readonly ids: readonly string[];
  readonly lon: Float64Array;
  readonly lat: Float64Array;
  readonly nome: readonly string[];
  readonly pessoas: Int32Array;
  readonly bits: Uint32Array;
  /** Words of `bits` per place. */
  readonly palavras: number;
  readonly total: number;
  readonly px: Float32Array;
  readonly py: Float32Array;
  readonly pz: Float32Array;
}

export function agruparTerras(pontos: Iterable<PontoNoGlobo>, raio: number): Terras {
  const porCelula = new Map<string, { lon: number; lat: number; nome: string; gente: number[] }>();
  const numeros = new Map<string, number>();
  for (const { massagista_id, lat, lng, terra } of pontos) {
    if (!Number.isFinite(lat) || !Number.isFinite(lng)) continue;
    const chave = celula(lng, lat);
    const lugar = porCelula.get(chave) ?? { lon: lng, lat, nome: '', gente: [] };
    porCelula.set(chave, lugar);
    lugar.nome ||= terra?.trim() ?? '';
    const numero = numeros.get(massagista_id) ?? numeros.size;
    numeros.set(massagista_id, numero);
    lugar.gente.push(numero);
  }

  const lugares = [...porCelula.values()];
  const palavras = Math.max(1, Math.ceil(numeros.size / 32));
  const bits = new Uint32Array(lugares.length * palavras);
  lugares.forEach(({ gente }, i) => {
    for (const k of gente) bits[i * palavras + (k >>> 5)]! |= 1 << (k & 31);
  });
  const posicoes = lugares.map(({ lon, lat }) => naEsfera(lon, lat, raio));

  return {
    n: lugares.length,
    raio,
    ids: [...numeros.keys()],
    lon: Float64Array.from(lugares, (lugar) => lugar.lon),
    lat: Float64Array.from(lugares, (lugar) => lugar.lat),
    nome: lugares.map((lugar) => lugar.nome),
    pessoas: Int32Array.from(lugares, (_, i) => contarBits(bits, i * palavras, palavras)),
    bits,
    palavras,
    total: numeros.size,
    px: Float32Array.from(posicoes, ([x]) => x),
    py: Float32Array.from(posicoes, ([, y]) => y),
    pz: Float32Array.from(posicoes, ([, , z]) => z),
  };
}

/** The set bits of `quantas` words, counted a word at a time. */
export function contarBits(palavras: Uint32Array, inicio: number, quantas: number): number {
  let total = 0;
  for (let i = inicio; i < inicio + quantas; i++) {
    let v = palavras[i]! | 0;
    v = (v - ((v >>> 1) & 0x55555555)) | 0;
    v = (v & 0x33333333) + ((v >>> 2) & 0x33333333);
    total += Math.imul((v + (v >>> 4)) & 0x0f0f0f0f, 0x01010101) >>> 24;
  }
  return total;
}

/** Adds the therapists of place `i` to the bitset that starts at word `inicio` of `uniao`. */
export function juntarTerra(uniao: Uint32Array, inicio: number, terras: Terras, i: number): void {
  const { bits, palavras } = terras;
  const origem = i * palavras;
  for (let w = 0; w < palavras; w++) uniao[inicio + w]! |= bits[origem + w]!;
}

function unir(terras: Terras, lugares: readonly number[]): Uint32Array {
  const uniao = new Uint32Array(terras.palavras);
  for (const i of lugares) juntarTerra(uniao, 0, terras, i);
  return uniao;
}

export function contarPessoas(terras: Terras, lugares: readonly number[]): number {
  return contarBits(unir(terras, lugares), 0, terras.palavras);
}

export function idsDasTerras(terras: Terras, lugares: readonly number[]): string[] {
  const uniao = unir(terras, lugares);
  return terras.ids.filter((_, k) => (uniao[k >>> 5]! >>> (k & 31)) & 1);
}

export type TesteDePonto = (lon: number, lat: number) => boolean;

/** The indices of the places whose point passes the test. */
export function terrasOnde(terras: Terras | null, passa: TesteDePonto): number[] {
  const lugares: number[] = [];
  for (let i = 0; terras && i < terras.n; i++) {
    if (passa(terras.lon[i]!, terras.lat[i]!)) lugares.push(i);
  }
  return lugares;
}

export function terrasComGente(terras: Terras, passa?: TesteDePonto | null): number[] {
  return terrasOnde(terras, passa ?? (() => true)).filter((i) => terras.pessoas[i]! > 0);
}
