import { clamp } from '@/rules/clamp';
import { avisar } from '../diagnostico';
import { type Arrumacao, RAIOS } from '../layout/arrumacao';
import type { Terras } from '../zones/terras';
import type { Folha } from './folha';
import { circulo, digito, type PaletaDasMarcas, type PincelDasMarcas, pilula, type Sprite } from './sprites';

/** Floats per sprite in `sp`: x, y, width, height, anchor x and y. */
export const POR_SPRITE = 6;

/** Every marker sprite on one sheet, so that all markers take one draw call. */
export interface Atlas extends Folha {
  /** A sprite of width 0 did not fit. */
  readonly sp: Float32Array;
  // Sprite numbers: per place, per circle class and per digit.
  readonly cheia: Int32Array;
  readonly compacta: Int32Array;
  readonly circulo: Int32Array;
  readonly digito: Int32Array;
  /** Per digit, in pixels. */
  readonly avanco: Float32Array;
  /** Per place, in points. */
  readonly largCheia: Float32Array;
  readonly largCompacta: Float32Array;
  readonly escolhida: number;
}

/** Shelves the sprites in order, a pixel apart, passing over those that do not fit. */
function empacotar(sprites: readonly Sprite[], largura: number, alturaMax: number) {
  const sp = new Float32Array(POR_SPRITE * sprites.length);
  let x = 0;
  let y = 0;
  let prateleira = 0;
  let fundo = 1;
  let deFora = 0;
  sprites.forEach(({ w, h, ax, ay }, k) => {
    if (x > 0 && x + w > largura) {
      x = 0;
      y += prateleira + 1;
      prateleira = 0;
    }
    if (y + h > alturaMax || w > largura) {
      deFora++;
      return;
    }
    sp.set([x, y, w, h, ax, ay], POR_SPRITE * k);
    x += w + 1;
    prateleira = Math.max(prateleira, h);
    fundo = Math.max(fundo, y + h);
  });
  return { sp, h: fundo, deFora };
}

export function pintarAtlas(
  terras: Pick<Terras, 'n' | 'nome' | 'pessoas'>,
  pincel: PincelDasMarcas,
  escala: number,
  paleta: PaletaDasMarcas,
  escolhida: number,
  maxTextura: number,
): Atlas {
  const oficina = { pincel, paleta, e: escala };
  const sprites: Sprite[] = [];
  const listar = (sprite: Sprite) => sprites.push(sprite) - 1;

  // Packed in order of need. With more places than a sheet holds, what is lost is the names of the
  // emptiest ones, never the clusters or the selected place.
  const circulos = Int32Array.from(RAIOS, (raio) => listar(circulo(oficina, raio)));
  const digitos = Array.from({ length: 10 }, (_, valor) => digito(oficina, valor));
  const numerosDosDigitos = Int32Array.from(digitos, listar);
  const lugares = Array.from({ length: terras.n }, (_, i) => i).sort(
    (a, b) => Number(b === escolhida) - Number(a === escolhida) || terras.pessoas[b]! - terras.pessoas[a]!,
  );

  const compacta = new Int32Array(terras.n);
  const largCompacta = new Float32Array(terras.n);
  const partilhadas = new Map<number, { numero: number; pontos: number }>();
  for (const i of lugares) {
    const chave = i === escolhida ? -1 : terras.pessoas[i]!;
    let partilhada = partilhadas.get(chave);
    if (!partilhada) {
      const sprite = pilula(oficina, '', terras.pessoas[i]!, i === escolhida);
      partilhada = { numero: listar(sprite), pontos: sprite.pontos };
      partilhadas.set(chave, partilhada);
    }
    compacta[i] = partilhada.numero;
    largCompacta[i] = partilhada.pontos;
  }

  const cheia = new Int32Array(terras.n);
  const largCheia = new Float32Array(terras.n);
  for (const i of lugares) {
    const sprite = pilula(oficina, terras.nome[i]!, terras.pessoas[i]!, i === escolhida);
    cheia[i] = listar(sprite);
    largCheia[i] = sprite.pontos;
  }

  const w = clamp(maxTextura, 256, 2048);
  const { sp, h, deFora } = empacotar(sprites, w, maxTextura);
  const coube = (numero: number) => sp[POR_SPRITE * numero + 2]! > 0;
  if (deFora > 0)
    avisar(`${deFora} etiquetas não couberam na folha (${w}x${maxTextura}) — ficam por desenhar`);
  for (const i of lugares) {
    if (coube(cheia[i]!)) continue;
    cheia[i] = compacta[i]!;
    largCheia[i] = largCompacta[i]!;
  }

  pincel.comecar(w, h);
  sprites.forEach((sprite, k) => {
    if (coube(k)) sprite.pintar(sp[POR_SPRITE * k]!, sp[POR_SPRITE * k + 1]!);
  });

  return {
    w,
    h,
    pixels: pincel.terminar(),
    sp,
    cheia,
    compacta,
    circulo: circulos,
    digito: numerosDosDigitos,
    avanco: Float32Array.from(digitos, ({ avanco }) => avanco),
    largCheia,
    largCompacta,
    escolhida,
  };
}

/** Tells the layout how wide the pills were painted, and which place as the selected one. */
export function aplicarFolha(arrumacao: Arrumacao, atlas: Atlas): void {
  arrumacao.largCheia.set(atlas.largCheia);
  arrumacao.largCompacta.set(atlas.largCompacta);
  arrumacao.escolhida = atlas.escolhida;
}
