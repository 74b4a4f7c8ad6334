import type { LedgerResolution } from '@/rules/money/ledger';

/** The therapist's other penalties. */
export type Historial = Record<'outras' | 'anuladas' | 'mantidas' | 'emAnalise' | 'porContestar', number>;

export type AdminPenalizacaoItem = {
  id: string;
  nome: string | null;
  /** Negative. */
  amountCents: number;
  contestedAt: string;
  contestReason: string | null;
  /** A flash session had no hour: `startsAt` is its day. */
  booking: { service: string; priceEur: number; startsAt: string } | null;
  massagistaId: string | null;
  /** From the refusal to the session's hour, if it had one; negative when the refusal came after it. */
  antecedenciaMin: number | null;
  historial: Historial | null;
};

export type AdminPenalizacoesReply = { items: AdminPenalizacaoItem[] };
export type AdminPenalizacoesPostRequest = { id: string; resolution: LedgerResolution };

/** `resolution` comes with a 409, and is the earlier decision. */
export type AdminPenalizacoesPostReply = { avisada?: boolean; resolution?: LedgerResolution };
