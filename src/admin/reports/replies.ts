import type { PaymentStatus } from '@/rules/records/booking';

export type ReportStatus = 'open' | 'reviewed' | 'dismissed';
export type Fecho = Exclude<ReportStatus, 'open'>;
export type ListaDeDenuncias = 'abertas' | 'tratadas';

export const MAXIMO_DA_NOTA = 500;

type Papel = 'cliente' | 'massagista';

type Campos = {
  reason: string;
  reasonLabel: string;
  seguranca: boolean;
  reporterId: string;
  reporterNome: string;
  reporterPapel: Papel;
  reportedId: string;
  reportedNome: string;
  reportedPapel: Papel;
  /** Its place among all the reports against that person. */
  ordemContraDenunciado: number;
  details: string;
  createdAt: string;

  bookingId: string;
  clienteNome: string;
  massagistaId: string;
  massagistaNome: string;
  payStatus: PaymentStatus;
  pagoCents: number;
  /** On the Lisbon wall clock. */
  sessaoEm: string;
  /** It is for now: `sessaoEm` counts only for the day. */
  sessaoAgora: boolean;
  grupo: boolean;
  reembolsadoCents: number;
  reembolsadoEm: string;
  liquidoMassagistaEur: number;

  status: ReportStatus;
  decididaPorNome: string;
  decididaEm: string;
  nota: string;
};

export type AdminDenunciaItem = { id: string } & { [Campo in keyof Campos]?: Campos[Campo] | null };
export type AdminDenunciasReply = { reports: AdminDenunciaItem[] };

export type AdminDenunciasPostRequest =
  | { action: 'refund'; bookingId: string }
  | { action: Fecho; id: string; nota: string }
  | { action: 'reopen'; id: string };

export type AdminDenunciasPostReply = { cents?: number; jaEstava?: boolean };
