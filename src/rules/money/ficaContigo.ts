import { seDesloca } from '@/rules/records/booking';
import { COMMISSION_BPS, commissionEurAt } from './commission';
import { type PayoutOption, payoutFeeEur } from './payout';

// What the card processor is expected to charge for one booking.
const PROCESSING_RATE = 0.0325;
const PROCESSING_FIXED_EUR = 0.25;

function repartir(grossEur: number, priceEur: number, option: PayoutOption, bps: number) {
  const payIn = grossEur * PROCESSING_RATE + PROCESSING_FIXED_EUR;
  const commission = commissionEurAt(priceEur, bps);
  const base = grossEur - commission - payIn;
  const payoutFee = payoutFeeEur(base, option);
  return { liquido: Math.max(base - payoutFee, 0), commission, payIn, payoutFee };
}

/** Where a price without travel fee goes, in unrounded euros. */
export function simulate(priceEur: number, option: PayoutOption, bps = COMMISSION_BPS) {
  return repartir(priceEur, priceEur, option, bps);
}

/**
 * What the therapist keeps of one booking, unrounded so that sums do not drift.
 * An unknown place counts the travel fee.
 */
export function ficaContigo(
  priceEur: number,
  travelFeeEur: number,
  location: string | null | undefined,
  option: PayoutOption = 'standard',
  bps = COMMISSION_BPS,
): number {
  const travels = location === null || location === undefined || seDesloca(location);
  return repartir(travels ? priceEur + travelFeeEur : priceEur, priceEur, option, bps).liquido;
}
