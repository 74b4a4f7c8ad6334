/**
 * Describes the visits reply: a series by day, label-and-count pairs, and totals that may be
 * absent, so readers must handle undefined.
 */
export const DIAS_DAS_CHEGADAS = 14;

export type ContagemDeVisitas = [rotulo: string, n: number];

export type AdminVisitasReply = {
  /** Oldest first. */
  dias: { dia: string; chegadas: number; paginas: number; registos: number }[];
  origens: ContagemDeVisitas[];
  caminhos: ContagemDeVisitas[];
  totalChegadas?: number;
  totalPaginas?: number;
  totalRegistos?: number;
  chegaramAoLogin?: number;
};
