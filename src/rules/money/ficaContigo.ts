import { seDesloca } from '@/rules/records/booking';
import { COMMISSION_BPS, commissionEurAt } from './commission';
import { arredondar } from './numero';
import { type PayoutOption, payoutFeeEur } from './payout';

// What the card processor is expected to charge for one booking.
const PROCESSING_RATE = 0.0325;
const PROCESSING_FIXED_EUR = 0.25;

/** Every part is whole cents. The processor's takes the remainder, so that the parts add up to the gross. */
function repartir(grossEur: number, priceEur: number, option: PayoutOption, bps: number) {
  const commission = commissionEurAt(priceEur, bps);
  const base = Math.max(grossEur - commission - (grossEur * PROCESSING_RATE + PROCESSING_FIXED_EUR), 0);
  const payoutFee = arredondar(payoutFeeEur(base, option), 2);
  const liquido = arredondar(Math.max(base - payoutFee, 0), 2);
  return {
    liquido,
    commission,
    payIn: arredondar(grossEur - commission - payoutFee - liquido, 2),
    payoutFee,
  };
}

/** Where a price without travel fee goes. */
export function simulate(priceEur: number, option: PayoutOption, bps = COMMISSION_BPS) {
  return repartir(priceEur, priceEur, option, bps);
}

/** What the therapist keeps of one booking, to the cent that is transferred. An unknown place counts the travel fee. */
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
