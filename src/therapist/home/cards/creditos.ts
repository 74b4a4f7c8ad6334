export type CreditStatus = 'available' | 'reserved' | 'redeemed' | 'expired' | 'revoked';
export type CreditSource = 'milestone_50' | 'milestone_150' | 'referral' | 'passe';

/** A row of `milestone_credits_carteira`, which holds only the signed-in user's credits. */
export type MilestoneCreditCarteira = {
  id: string;
  amount_cents: number;
  source: CreditSource;
  status: CreditStatus;
  code: string;
  expires_at: string | null;
  em_uso: boolean;
};

export const disponivel = ({ status }: MilestoneCreditCarteira) => status === 'available';

export function saldoEur(credits: readonly MilestoneCreditCarteira[]): number {
  return credits.filter(disponivel).reduce((total, credit) => total + credit.amount_cents, 0) / 100;
}
