/*
 * Turns bookings into a therapist's earnings. `earningParts` splits one booking into gross,
 * commission, fees and net. `summarizeYear` keeps the bookings of one year that `isEarning`
 * accepts, splits each and adds the parts up through `total`. Both take a payout option and a
 * commission rate for bookings without a rate of their own, and need the same ones for their
 * figures to agree.
 */
import { bpsDaMarcacao, COMMISSION_BPS, commissionEurAt, commissionLabelAt } from '@/rules/money/commission';
import { numero, toCents } from '@/rules/money/numero';
import type { PayoutOption } from '@/rules/money/payout';
import type { BookingDetalhe, PaymentStatus } from '@/rules/records/booking';
import { estimativaDe } from '@/rules/wallet/dinheiro';

export const EARNING_STATUS = 'completed';
export const EARNING_PAYMENT_STATUSES: readonly PaymentStatus[] = ['paid', 'released'];
export const EARNING_COLUMNS =
  'id, starts_at, service, duration_min, price_eur, travel_fee_eur, payment_status, status, refund_amount_cents, location, comissao_bps';

/** The yearly turnover up to which article 53 of the Portuguese VAT code exempts a therapist. */
export const IVA_THRESHOLD_EUR = 15_000;

/** What `EARNING_COLUMNS` reads. */
export type EarningRow = Pick<
  BookingDetalhe,
  | 'id'
  | 'starts_at'
  | 'service'
  | 'duration_min'
  | 'price_eur'
  | 'travel_fee_eur'
  | 'payment_status'
  | 'status'
  | 'refund_amount_cents'
  | 'location'
  | 'comissao_bps'
>;

/**
 * In euros. Commission, fees and net add up to gross unless the floor of zero cuts one of them.
 */
export type EarningParts = {
  grossEur: number;
  commissionEur: number;
  feesApproxEur: number;
  netApproxEur: number;
};

/**
 * The sums include the pending sessions; the pending fields show a share of them, not an addition.
 */
export type YearSummary = {
  year: number;
  grossReportedEur: number;
  commissionEur: number;
  feesApproxEur: number;
  netApproxEur: number;
  /** Earned and paid by the client, but not yet released. */
  pendingNetEur: number;
  pendingCount: number;
  count: number;
  /** The distinct commission rates of the year, highest first. */
  taxasBps: number[];
  /** Only the months with earnings; January is 0. */
  byMonth: { month: number; grossEur: number; count: number }[];
  ivaThresholdEur: number;
  /** A fraction: 1 means the limit is reached. */
  ivaPct: number;
  overIvaThreshold: boolean;
};

export function isEarning(row: Pick<EarningRow, 'status' | 'payment_status'>): boolean {
  return row.status === EARNING_STATUS && EARNING_PAYMENT_STATUSES.includes(row.payment_status);
}

export function earningParts(
  row: Partial<EarningRow>,
  option: PayoutOption = 'standard',
  bps = COMMISSION_BPS,
): EarningParts {
  const price = numero(row.price_eur);
  // Refunds are stored in cents, prices in euros.
  const refund = numero(row.refund_amount_cents) / 100;
  const grossEur = Math.max(0, price + numero(row.travel_fee_eur) - refund);
  // On the price alone: travel bears no commission, and a refund gives none back.
  const commissionEur = commissionEurAt(price, bpsDaMarcacao(row, bps));
  // The estimate knows nothing of the refund here, which comes off in full: 54.80 - 10 is 44.80.
  // The fees below are what remains of gross, 50 - 3 - 44.80 = 2.20, so they follow the estimate
  // without a formula of their own.
  const netApproxEur = Math.max(0, estimativaDe(row, option, bps) - refund);
  return {
    grossEur,
    commissionEur,
    netApproxEur,
    feesApproxEur: Math.max(0, grossEur - commissionEur - netApproxEur),
  };
}

/** Added in cents: a long sum of decimals drifts. */
function total(earnings: readonly EarningParts[], part: keyof EarningParts): number {
  return earnings.reduce((sum, earning) => sum + toCents(earning[part]), 0) / 100;
}

export function summarizeYear(
  rows: readonly EarningRow[],
  year: number,
  option: PayoutOption = 'standard',
  bps = COMMISSION_BPS,
): YearSummary {
  // The UTC getters read the date whatever the device's zone, so a session at 23:30Z on 31
  // December stays in that year and month on each phone.
  const earnings = rows
    .filter((row) => isEarning(row) && new Date(row.starts_at).getUTCFullYear() === year)
    .map((row) => ({
      ...earningParts(row, option, bps),
      month: new Date(row.starts_at).getUTCMonth(),
      bps: bpsDaMarcacao(row, bps),
      pending: row.payment_status === 'paid',
    }));
  const pending = earnings.filter((earning) => earning.pending);
  // Without the comparison function, months would sort as text, 10 before 2.
  const months = [...new Set(earnings.map((earning) => earning.month))].sort((a, b) => a - b);
  // Exactly 15,000 € makes `ivaPct` 1 but leaves `overIvaThreshold` false; one cent more turns it
  // true. Adding in cents keeps that edge exact.
  const grossReportedEur = total(earnings, 'grossEur');

  return {
    year,
    grossReportedEur,
    commissionEur: total(earnings, 'commissionEur'),
    feesApproxEur: total(earnings, 'feesApproxEur'),
    netApproxEur: total(earnings, 'netApproxEur'),
    pendingNetEur: total(pending, 'netApproxEur'),
    pendingCount: pending.length,
    count: earnings.length,
    taxasBps: [...new Set(earnings.map((earning) => earning.bps))].sort((a, b) => b - a),
    byMonth: months.map((month) => {
      const ofMonth = earnings.filter((earning) => earning.month === month);
      return { month, grossEur: total(ofMonth, 'grossEur'), count: ofMonth.length };
    }),
    ivaThresholdEur: IVA_THRESHOLD_EUR,
    ivaPct: grossReportedEur / IVA_THRESHOLD_EUR,
    overIvaThreshold: grossReportedEur > IVA_THRESHOLD_EUR,
  };
}

/** "5% / 3%": the year's rates, or the current one for a year without earnings. */
export function etiquetaDasComissoes(summary: Pick<YearSummary, 'taxasBps'>, bps = COMMISSION_BPS): string {
  const taxas = summary.taxasBps.length > 0 ? summary.taxasBps : [bps];
  return taxas.map((taxa) => commissionLabelAt(taxa)).join(' / ');
}
