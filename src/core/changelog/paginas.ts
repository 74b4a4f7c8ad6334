import { clamp } from '@/rules/clamp';

export const NOVIDADES_POR_PAGINA = 10;

const LUGARES_NO_PAGINADOR = 7;

export function totalDePaginas(entradas: number): number {
  return Math.max(1, Math.ceil(entradas / NOVIDADES_POR_PAGINA));
}

/** @public The nearest page that exists. */
export function paginaValida(pagina: unknown, entradas: number): number {
  const numero = Math.floor(Number(pagina));
  return Number.isFinite(numero) ? clamp(numero, 1, totalDePaginas(entradas)) : 1;
}

/** The pager's places: both ends and the pages around the current one, with null for a gap. */
export function paginasAMostrar(atual: number, total: number): (number | null)[] {
  if (total <= LUGARES_NO_PAGINADOR) return Array.from({ length: total }, (_, i) => i + 1);

  const candidatas = [1, total, atual - 1, atual, atual + 1];
  if (atual <= 3) candidatas.push(2, 3, 4);
  if (atual >= total - 2) candidatas.push(total - 3, total - 2, total - 1);
  const paginas = [...new Set(candidatas)].filter((p) => p >= 1 && p <= total).sort((a, b) => a - b);

  return paginas.flatMap((pagina, i) => {
    const salto = pagina - (paginas[i - 1] ?? 0);
    if (salto === 1) return [pagina];
    // A gap that would hide a single page takes as much room as the page itself.
    return [salto === 2 ? pagina - 1 : null, pagina];
  });
}
