export type Rgb = [vermelho: number, verde: number, azul: number];

/** The three bytes of a "#rrggbb" colour. */
export function bytesDaCor(hex: string): Rgb {
  const n = Number.parseInt(hex.slice(1), 16);
  return [(n >> 16) & 255, (n >> 8) & 255, n & 255];
}

/** A "#rrggbb" colour as the shaders take it, each channel in 0..1. */
export function cor(hex: string): Float32Array {
  return Float32Array.from(bytesDaCor(hex), (byte) => byte / 255);
}
