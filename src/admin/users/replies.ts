/*
 * Describes what the server sends about the accounts and what the admin may ask of it. One request
 * type serves all the actions, and the fields of its reply are optional because different actions
 * read different ones.
 */
import type { KycStatus } from '@/rules/records/massagista';
import type { EstadoDaConta } from '@/rules/therapist/porLembrar';
import type { EstadoDoLembrete } from '@/rules/therapist/sentences/lembrete';
import type { AcaoDoPapel, BloqueioDoPapel } from '@/rules/therapist/sentences/papel';
import type { ForaDaProcura, Porta } from '@/rules/therapist/sentences/portas';
import type { Degrau, PortaDoFunil } from '../kit/degraus';

/**
 * Quoted in the notice that appears when the list was cut.
 */
export const TETO_DE_CONTAS = 2000;

export type AdminUtilizadorItem = {
  id: string;
  /**
   * Null until the person has chosen a side.
   */
  role: 'cliente' | 'massagista' | null;
  fullName: string;
  email: string | null;
  createdAt: string;
  kycStatus: KycStatus;
  isAdmin: boolean;
  zone: string | null;
  /**
   * Null for someone who has never signed in.
   */
  ultimoAcesso: string | null;
  naProcura: boolean;
  passos: Record<Porta, boolean>;
  temMenu: boolean;
  temAgenda: boolean;
  conta?: EstadoDaConta;
  /**
   * The door at which a therapist stands, null in the samples for accounts of other roles.
   */
  degrau: Degrau | null;
  temPagina: boolean;
  foraDaProcura: ForaDaProcura | null;
  /** The reminders that the automatic chase has sent. */
  toques?: number;
  ultimoToque: string | null;
  bloqueioDoPapel: BloqueioDoPapel | null;
};

export type AdminUtilizadoresReply = {
  /** Newest first; those that match a filter, oldest first. */
  users: AdminUtilizadorItem[];
  portas: PortaDoFunil[];
  /** The reads that failed on the server while it built this reply. */
  falhas?: string[];
  /**
   * True when accounts were left out. Filtering here would then miss people, so `useContas` asks
   * the server instead.
   */
  truncado: boolean;
};

export type KycResyncResult = 'approved' | 'declined' | 'pending' | 'sem-sessao' | 'sem-resposta';
export type AdminUserAction = AcaoDoPapel | 'lembrarPassos' | 'resyncKyc';

export type AdminUtilizadoresPostRequest = { action: AdminUserAction; id: string };
/**
 * A reminder reads `estado` and `aparelhos`, and a fresh identity check reads `kyc`.
 */
export type AdminUtilizadoresPostReply = {
  estado?: EstadoDoLembrete;
  aparelhos?: number;
  kyc?: KycResyncResult;
};
