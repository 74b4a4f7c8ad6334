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

const MESES = ['jan', 'fev', 'mar', 'abr', 'mai', 'jun', 'jul', 'ago', 'set', 'out', 'nov', 'dez'];

export const disponivel = ({ status }: MilestoneCreditCarteira) => status === 'available';

export function saldoEur(credits: readonly MilestoneCreditCarteira[]): number {
  return credits.filter(disponivel).reduce((total, credit) => total + credit.amount_cents, 0) / 100;
}

/** On the device's calendar, with the Portuguese month in every language. */
export function dataDeExpiracao(iso: string): string {
  const data = new Date(iso);
  return `${data.getDate()} ${MESES[data.getMonth()]} ${data.getFullYear()}`;
}
