import type { Row } from '@/rules/records/database';
import { eur } from './eur';

/** @public */
export type LedgerReason = MassagistaLedger['reason'];
export type LedgerResolution = NonNullable<MassagistaLedger['resolution']>;

/** A row of `massagista_ledger`: an adjustment to the next payout. Only the server writes it. */
export type MassagistaLedger = Row<
  'massagista_ledger',
  'id' | 'booking_id' | 'amount_cents' | 'reason' | 'contested_at' | 'contest_reason' | 'resolution'
>;

export type EstadoDoAjuste = 'aberto' | 'emAnalise' | 'anulada' | 'mantida';

export const MOTIVO_MAX = 500;

export function estadoDoAjuste({ resolution, contested_at }: MassagistaLedger): EstadoDoAjuste {
  if (resolution) return resolution === 'waived' ? 'anulada' : 'mantida';
  return contested_at ? 'emAnalise' : 'aberto';
}

/** What the entries add to a payout. Waived ones and those under review count for nothing. */
export function saldoDosAjustes(entries: readonly MassagistaLedger[]): number {
  return entries
    .filter((entry) => ['aberto', 'mantida'].includes(estadoDoAjuste(entry)))
    .reduce((total, entry) => total + entry.amount_cents, 0);
}

export function comSinal(cents: number): string {
  return `${cents < 0 ? '−' : '+'}${eur(Math.abs(cents) / 100)}`;
}
