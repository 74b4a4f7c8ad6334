/*
 * Lays out each character of the map names on one sheet, once per style, with its halo cell and
 * letter cell side by side. Placing comes first and painting is put off, because the sheet's
 * height is known only after the last character, and the surface needs it. The advances measured
 * on the way then give the width of each name.
 */
import {
  ESTILO_DO_TIPO,
  type Estilo,
  espacoDoTipo,
  LETRA_DO_ESTILO,
  type NomesDoMapa,
} from '../layout/nomesDoMapa';
import type { Folha, Pincel } from './folha';

export const CORES_NOMES = {
  claro: { letra: '#46261E', halo: '#FAEEE7', alfaHalo: 0.88 },
  escuro: { letra: '#F6EAE2', halo: '#0F1311', alfaHalo: 0.82 },
};

const HALO_PT = 2.8;
const LARGURA_DA_FOLHA = 1024;
const ENTRELINHA = 1.45;
const ESTILOS = [0, 1] as const;

/** Floats per character in `cel`: halo x and y, letter x and y, width, height, anchor x and y. */
export const POR_CELULA = 8;

export interface PincelDosNomes extends Pincel {
  medir(texto: string, estilo: Estilo): number;
  /** Outlined when `traco` is above 0, else filled. */
  letra(caractere: string, x: number, yMeio: number, estilo: Estilo, cor: string, traco: number): void;
}

/** Every character of the map names, once per style, each as a halo and as a letter. */
export interface Glifos extends Folha {
  readonly pixel: number;
  readonly cel: readonly Float32Array[];
  /** Per style and character, in points. */
  readonly avanco: readonly Float32Array[];
  /** Per name, in points. */
  readonly largura: Float32Array;
}

function largurasDosNomes(nomes: NomesDoMapa, avanco: readonly Float32Array[]): Float32Array {
  return Float32Array.from(nomes.tipo, (tipo, i) => {
    const avancos = avanco[ESTILO_DO_TIPO[tipo]!]!;
    const letras = nomes.letra.subarray(nomes.inicio[i], nomes.inicio[i]! + nomes.tam[i]!);
    // The sum starts with the spacing, which falls between letters only: five letters have four
    // gaps.
    return letras.reduce((soma, letra) => soma + avancos[letra]!, espacoDoTipo(tipo) * (letras.length - 1));
  });
}

export function pintarGlifos(
  nomes: NomesDoMapa,
  pincel: PincelDosNomes,
  pixel: number,
  cores: typeof CORES_NOMES.claro,
): Glifos {
  const traco = HALO_PT * pixel;
  // Half of the outline falls outside the letter, so the cell needs that much margin and a little
  // more. At ratio 2 the outline is 5.6 pixels, and the margin is 3 + 2 = 5.
  const recuo = Math.ceil(traco / 2) + 2;
  const cel = nomes.letras.map((letras) => new Float32Array(POR_CELULA * letras.length));
  const avanco = nomes.letras.map((letras) => new Float32Array(letras.length));
  const pinturas: (() => void)[] = [];

  let fundo = 0;
  for (const estilo of ESTILOS) {
    const altura = Math.ceil(LETRA_DO_ESTILO[estilo] * pixel * ENTRELINHA) + 2 * recuo;
    // Starting with a full row makes the first character open a new one, so styles of different
    // heights never share a row.
    let livre = LARGURA_DA_FOLHA;
    nomes.letras[estilo].forEach((caractere, k) => {
      const medida = pincel.medir(caractere, estilo);
      const largura = Math.ceil(medida) + 2 * recuo;
      // Halo and letter are placed as a pair, so a row break cannot separate them.
      if (livre + 2 * largura > LARGURA_DA_FOLHA) {
        livre = 0;
        fundo += altura;
      }
      const x = livre;
      // `fundo` is already the bottom of the current row, so the cell's top is one height above
      // it.
      const y = fundo - altura;
      livre += 2 * largura;
      avanco[estilo]![k] = medida / pixel;
      // The anchor is the pen's start on the text's middle line, relative to the cell. It is the
      // same in both cells, which is what lets a letter land exactly on its halo.
      cel[estilo]!.set([x, y, x + largura, y, largura, altura, recuo, altura / 2], POR_CELULA * k);
      pinturas.push(() => {
        pincel.letra(caractere, x + recuo, y + altura / 2, estilo, cores.halo, traco);
        pincel.letra(caractere, x + largura + recuo, y + altura / 2, estilo, cores.letra, 0);
      });
    });
  }

  // With no characters `fundo` stays 0, and a surface cannot have zero height.
  const h = Math.max(1, fundo);
  pincel.comecar(LARGURA_DA_FOLHA, h);
  for (const pintar of pinturas) pintar();
  const pixels = pincel.terminar();
  return { w: LARGURA_DA_FOLHA, h, pixels, pixel, cel, avanco, largura: largurasDosNomes(nomes, avanco) };
}
