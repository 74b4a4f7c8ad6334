import { clamp } from '../clamp';
import { toCents } from './numero';
import { travelFeeCents } from './prices';

/** The card processor's smallest charge. */
export const STRIPE_MIN_CHARGE_CENTS = 50;

export function totalChargeCents(priceEur: number, feeEur?: number | null): number {
  return toCents(priceEur) + travelFeeCents(feeEur);
}

/** A client's credit covers at most the service price, never the travel fee. */
export function creditAppliedCents(creditCents: number, priceEur: number): number {
  return clamp(creditCents, 0, toCents(priceEur));
}

export function chargedCents(
  priceEur: number,
  feeEur: number | null | undefined,
  creditCents: number,
): number {
  return Math.max(0, totalChargeCents(priceEur, feeEur) - Math.max(0, creditCents));
}

/** Added in cents, so that it prints without a binary remainder. */
export function totalEur(priceEur: number, feeEur?: number | null): number {
  return totalChargeCents(priceEur, feeEur) / 100;
}
