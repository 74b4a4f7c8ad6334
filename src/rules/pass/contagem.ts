/** Reads a figure as a whole count: anything but a finite number above zero is 0. */
export function contagem(valor: unknown): number {
  return typeof valor === 'number' && Number.isFinite(valor) && valor > 0 ? Math.floor(valor) : 0;
}

/** A whole percentage, halves up. Multiplying first keeps 145 of 1000 from becoming 14.4999…. */
export function percentagem(parte: number, todo: number): number {
  return Math.round((parte * 100) / todo);
}

/** 1, 2, … `ate`. */
export function deUmAte(ate: number): number[] {
  return Array.from({ length: contagem(ate) }, (_, i) => i + 1);
}
