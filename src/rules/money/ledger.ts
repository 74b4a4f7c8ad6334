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

/**
 * What a payout sends with the open entries, and which of them it settles: credits first, then the penalties that fit
 * in it. One under review, or too large for what is left, waits for a later payout.
 */
export function comAjustes(netCents: number, entries: readonly MassagistaLedger[]) {
  const envio = { amount_cents: netCents, penalties_cents: 0, credits_cents: 0 };
  const saldados: string[] = [];
  for (const entry of [...entries].sort((a, b) => b.amount_cents - a.amount_cents)) {
    const cents = saldoDosAjustes([entry]);
    if (estadoDoAjuste(entry) === 'emAnalise' || envio.amount_cents + cents < 0) continue;
    envio.amount_cents += cents;
    envio[cents < 0 ? 'penalties_cents' : 'credits_cents'] += cents;
    saldados.push(entry.id);
  }
  return { envio, saldados };
}

export function comSinal(cents: number): string {
  return `${cents < 0 ? '−' : '+'}${eur(Math.abs(cents) / 100)}`;
}
