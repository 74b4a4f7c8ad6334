export type Contagem = [rotulo: string, n: number];

export type AdminVisitasReply = {
  /** Oldest first. */
  dias: { dia: string; chegadas: number; paginas: number; registos: number }[];
  origens: Contagem[];
  caminhos: Contagem[];
  totalChegadas?: number;
  totalPaginas?: number;
  totalRegistos?: number;
  chegaramAoLogin?: number;
};
