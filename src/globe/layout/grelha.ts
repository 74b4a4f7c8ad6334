// Cells of 16 points, in a square that repeats every 64 of them, so that any coordinate has a cell.
const BITS_DA_CELULA = 4;
const LADO = 64;

/** Which markers are near each part of the screen. A cell's list is valid up to its count. */
export interface Grelha {
  readonly listas: readonly number[][];
  readonly quantos: Int32Array;
}

export function criarGrelha(): Grelha {
  return { listas: Array.from({ length: LADO * LADO }, () => []), quantos: new Int32Array(LADO * LADO) };
}

export function celulaEm(x: number, y: number): number {
  return ((y >> BITS_DA_CELULA) & (LADO - 1)) * LADO + ((x >> BITS_DA_CELULA) & (LADO - 1));
}

/** Lists marker `g` last in every cell within these distances of a point. */
export function inscrever(
  { listas, quantos }: Grelha,
  g: number,
  x: number,
  y: number,
  dx: number,
  dy: number,
) {
  const primeira = (x - dx) >> BITS_DA_CELULA;
  const ultima = (x + dx) >> BITS_DA_CELULA;
  for (let linha = (y - dy) >> BITS_DA_CELULA; linha <= (y + dy) >> BITS_DA_CELULA; linha++) {
    for (let coluna = primeira; coluna <= ultima; coluna++) {
      const celula = (linha & (LADO - 1)) * LADO + (coluna & (LADO - 1));
      listas[celula]![quantos[celula]!++] = g;
    }
  }
}
