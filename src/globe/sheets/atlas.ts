import { tentar } from '../diagnostico';
import { RAIOS } from '../layout/arrumacao';
import type { Folha, Tamanho } from './folha';
import { circulo, digito, type Oficina, type Pilula, pilula, type Sprite } from './sprites';

const LARGURA_MAX = 2048;
/** In square points: a view packed with pills, their margins, and room to spare. */
const AREA = 2 ** 19;

/** Where a sprite's top left corner is on the sheet. */
interface Canto {
  x: number;
  y: number;
}

/**
 * The marker sprites on one sheet, so that all markers take one draw call. A sprite is painted when it
 * is first drawn, and stays through changes of filter and selection until the sheet is full.
 */
export interface Atlas extends Tamanho {
  readonly oficina: Oficina;
  /** Per circle class. */
  readonly circulo: readonly Sprite[];
  readonly digito: readonly ReturnType<typeof digito>[];
  /** The pills measured so far, by name and then by count, which is negative for a selected place. */
  readonly pilulas: Map<string, Map<number, Pilula>>;
  /** The sprites on the sheet. Null for one that could not be painted. */
  readonly cantos: Map<Sprite, Canto | null>;
  /** Painted, and not yet in the texture. */
  readonly porEnviar: (Folha & Canto)[];
  /** The shelf being filled: where its free part starts, and its height. */
  prateleira: Canto & { h: number };
  /** A sprite has found no room. */
  esgotado: boolean;
}

export function criarAtlas(oficina: Oficina, maxTextura: number): Atlas {
  const w = Math.min(maxTextura, LARGURA_MAX);
  return {
    w,
    h: Math.min(maxTextura, Math.ceil((AREA * oficina.e ** 2) / w)),
    oficina,
    circulo: RAIOS.map((raio) => circulo(oficina, raio)),
    digito: Array.from({ length: 10 }, (_, valor) => digito(oficina, valor)),
    pilulas: new Map(),
    cantos: new Map(),
    porEnviar: [],
    prateleira: { x: 0, y: 0, h: 0 },
    esgotado: false,
  };
}

export function esvaziar(atlas: Atlas): void {
  atlas.cantos.clear();
  atlas.porEnviar.length = 0;
  atlas.prateleira = { x: 0, y: 0, h: 0 };
  atlas.esgotado = false;
}

/** Measured, but not painted. Without a name, or with one wider than the sheet, it is the compact pill. */
export function pilulaDe(atlas: Atlas, nome: string, pessoas: number, escolhida: boolean): Pilula {
  const conta = escolhida ? -pessoas : pessoas;
  const comEsteNome = atlas.pilulas.get(nome) ?? new Map<number, Pilula>();
  let sprite = comEsteNome.get(conta);
  if (!sprite) {
    sprite = pilula(atlas.oficina, nome, pessoas, escolhida);
    atlas.pilulas.set(nome, comEsteNome.set(conta, sprite));
  }
  return nome && sprite.w > atlas.w ? pilulaDe(atlas, '', pessoas, escolhida) : sprite;
}

/** Shelves sprites in the order in which they come, a pixel apart. */
function arranjarLugar(atlas: Atlas, { w, h }: Tamanho): Canto | null {
  const atual = atlas.prateleira;
  const { x, y, h: altura } = atual.x + w > atlas.w ? { x: 0, y: atual.y + atual.h + 1, h: 0 } : atual;
  if (y + h > atlas.h) return null;
  atlas.prateleira = { x: x + w + 1, y, h: Math.max(altura, h) };
  return { x, y };
}

function pintar(atlas: Atlas, sprite: Sprite, canto: Canto): Canto | null {
  const { pincel } = atlas.oficina;
  const { w, h } = sprite;
  return tentar('etiquetas por pintar', () => {
    pincel.comecar(w, h);
    sprite.pintar();
    atlas.porEnviar.push({ ...canto, w, h, pixels: pincel.terminar() });
    return canto;
  });
}

/** Paints the sprite if it is not on the sheet yet. Null when that cannot be done. */
export function cantoDe(atlas: Atlas, sprite: Sprite): Canto | null {
  const conhecido = atlas.cantos.get(sprite);
  if (conhecido !== undefined) return conhecido;
  const lugar = arranjarLugar(atlas, sprite);
  if (!lugar) atlas.esgotado = true;
  const canto = lugar && pintar(atlas, sprite, lugar);
  atlas.cantos.set(sprite, canto);
  return canto;
}
