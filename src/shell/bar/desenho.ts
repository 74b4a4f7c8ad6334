import type { DerivedValue } from 'react-native-reanimated';

// What the phones' drawing of the bar and the browser's have in common.

export type FormaProps = {
  width: number;
  height: number;
  /** Canvas on each side, where the shadow fades out in a window wider than the bar. */
  folga: number;
  /** The drop's centre. */
  x: DerivedValue<number>;
  cy: DerivedValue<number>;
};

export const RAIO_DA_GOTA = 25;
export const RAIO_DO_DISCO = 18;
export const BOSSA = { cy: 38, r: 30 };

/** The strip runs past the bottom edge, so that the blur does not round its lower corners. */
export const SOBRA_EM_BAIXO = 10;
/** Canvas above the drawing, where the shadow fades out and the drop overshoots. */
export const FOLGA_EM_CIMA = 40;

/** Blurring the shapes and then sharpening the alpha again melts them into one outline with soft necks. */
export const DESFOQUE = 9;
// biome-ignore format: a colour matrix reads by rows
export const MATRIZ_DE_FUSAO = [
  1, 0, 0, 0, 0,
  0, 1, 0, 0, 0,
  0, 0, 1, 0, 0,
  0, 0, 0, 22, -9,
];

export const SOMBRA = { dy: -3, blur: 14, cor: { light: '#0000002e', dark: '#00000080' } };
