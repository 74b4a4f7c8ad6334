/** In pixels. */
export interface Tamanho {
  readonly w: number;
  readonly h: number;
}

/** A painted sheet: 8-bit RGBA with premultiplied alpha, rows from the top. */
export interface Folha extends Tamanho {
  readonly pixels: Uint8Array;
}

/** An off-screen surface to paint a sheet on. Every measure is in pixels. */
export interface Pincel {
  comecar(largura: number, altura: number): void;
  terminar(): Uint8Array;
}
