/*
 * Types for what the credits endpoint returns and accepts, tied to the therapist side's own source
 * and status types.
 */
import type { CreditSource, CreditStatus } from '@/therapist/home/cards/creditos';

/**
 * The picker draws its choices from this list and FonteDeMarco is derived from it, so a new entry
 * reaches both.
 */
export const FONTES_DE_MARCO = ['milestone_50', 'milestone_150'] as const satisfies CreditSource[];
export type FonteDeMarco = (typeof FONTES_DE_MARCO)[number];

export type CreditoRecente = {
  code: string;
  amount_cents: number;
  source: CreditSource;
  status: CreditStatus;
};

export type AdminCreditosReply = {
  enabled?: boolean;
  recent?: CreditoRecente[];
  historico?: { total: number; porEstado: Record<string, number> };
};

export type AdminCreditosPostRequest = { massagistaId: string; source: FonteDeMarco };
export type AdminCreditosPostReply = { code: string };
