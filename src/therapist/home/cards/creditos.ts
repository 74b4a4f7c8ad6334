/*
 * Types a credit in the wallet and tells which credits still count as money.
 */
import type { Row } from '@/rules/records/database';

export type CreditStatus = MilestoneCreditCarteira['status'];
export type CreditSource = MilestoneCreditCarteira['source'];

/** A row of `milestone_credits_carteira`, which holds only the signed-in user's credits. */
export type MilestoneCreditCarteira = Omit<Row<'milestone_credits_carteira'>, 'issued_at'>;

export const disponivel = ({ status }: MilestoneCreditCarteira) => status === 'available';

/**
 * Adds up whole cents and divides once at the end, so fractions don't build up rounding errors:
 * 1050 and 2000 give 30.5. No available credits give 0.
 */
export function saldoEur(credits: readonly MilestoneCreditCarteira[]): number {
  return credits.filter(disponivel).reduce((total, credit) => total + credit.amount_cents, 0) / 100;
}
