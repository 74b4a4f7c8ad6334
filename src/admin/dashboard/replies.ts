import type { PortaDoFunil } from '../kit/degraus';

export type Fila = 'denuncias' | 'certificados' | 'penalizacoes' | 'feedback';

export type Operacao = {
  pendentes: Record<Fila, number>;
  /** The age of each queue's oldest item, in whole days. */
  pendentesDesde: Partial<Record<Fila, number>>;
  numeros: {
    chegadas14: number;
    chegadasDesde: string | null;
    massagistas: number;
    prontos: number;
    aAparecer: number;
    marcacoes: number;
    diasDesdeUltimaMarcacao?: number | null;
  };
  funil: (PortaDoFunil & { diasDaMaisAntiga: number })[];
  paginas: { visiveis: number; magros: { slug: string; palavras: number }[]; minimoPalavras: number };
  creditosLigados: boolean;
};

export type AdminCountsReply = {
  pendingCerts: number;
  openReports: number;
  contestedPenalties: number;
  totalUsers: number;
  /** Older servers send only the four counts above. */
  operacao?: Operacao;
};
