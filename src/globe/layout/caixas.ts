// Boxes travel as flat lists, four numbers each: left, top, width and height in points.

/** Whether box `k` of the list overlaps the given one. Touching along an edge is not overlapping. */
function sobrepoe(
  caixas: ArrayLike<number>,
  k: number,
  x: number,
  y: number,
  largura: number,
  altura: number,
): boolean {
  const esquerda = caixas[4 * k]!;
  const topo = caixas[4 * k + 1]!;
  return (
    y < topo + caixas[4 * k + 3]! &&
    y + altura > topo &&
    x < esquerda + caixas[4 * k + 2]! &&
    x + largura > esquerda
  );
}

/** The first box from `desde` up to `n` that overlaps the given one, or -1. */
export function primeiraSobreposta(
  caixas: ArrayLike<number>,
  desde: number,
  n: number,
  x: number,
  y: number,
  largura: number,
  altura: number,
): number {
  for (let k = desde; k < n; k++) {
    if (sobrepoe(caixas, k, x, y, largura, altura)) return k;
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
