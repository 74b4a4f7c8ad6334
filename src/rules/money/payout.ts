export type PayoutOption = 'standard' | 'instant';

export const INSTANTANEO_DISPONIVEL: boolean = false;

const INSTANT_RATE = 0.01;
const INSTANT_MIN_EUR = 0.5;

export const PAYOUT_OPTIONS: readonly {
  key: PayoutOption;
  nome: string;
  prazo: string;
  descricao: string;
}[] = [
  { key: 'standard', nome: 'Normal', prazo: '~2–4 dias úteis', descricao: 'Sem custo de recebimento.' },
  {
    key: 'instant',
    nome: 'Instantâneo',
    prazo: 'Na hora',
    descricao: 'Custo ~1% por recebimento (mín. 0,50 €).',
  },
];

/** The option actually applied: a stored "instant" means nothing while it is not offered. */
export function opcaoEfetiva(option: string | null | undefined): PayoutOption {
  return INSTANTANEO_DISPONIVEL && option === 'instant' ? 'instant' : 'standard';
}

export function payoutFeeEur(baseEur: number, option: PayoutOption): number {
  return opcaoEfetiva(option) === 'instant' ? Math.max(baseEur * INSTANT_RATE, INSTANT_MIN_EUR) : 0;
}
