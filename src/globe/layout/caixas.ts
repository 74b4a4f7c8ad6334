// Boxes travel as flat lists, four numbers each: left, top, width and height in points.

/** The first of `n` boxes that overlaps the given one, or -1. Touching along an edge is not overlapping. */
export function primeiraSobreposta(
  caixas: ArrayLike<number>,
  n: number,
  x: number,
  y: number,
  largura: number,
  altura: number,
): number {
  for (let k = 0; k < 4 * n; k += 4) {
    const topo = caixas[k + 1]!;
    if (y + altura <= topo || y >= topo + caixas[k + 3]!) continue;
    const esquerda = caixas[k]!;
    if (x + largura > esquerda && x < esquerda + caixas[k + 2]!) return k / 4;
  }
  return -1;
}

export function porCaixa(
  caixas: Float32Array,
  k: number,
  x: number,
  y: number,
  largura: number,
  altura: number,
): void {
  caixas[4 * k] = x;
  caixas[4 * k + 1] = y;
  caixas[4 * k + 2] = largura;
  caixas[4 * k + 3] = altura;
}

/** Appends `quantas` boxes to the `n` already there, as far as there is room, and returns the new count. */
export function juntarCaixas(
  destino: Float32Array,
  n: number,
  origem: ArrayLike<number>,
  quantas: number,
): number {
  const cabem = Math.min(Math.floor(quantas), destino.length / 4 - n);
  for (let i = 0; i < 4 * cabem; i++) destino[4 * n + i] = origem[i]!;
  return n + cabem;
}
