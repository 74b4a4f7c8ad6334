import { seDesloca } from '@/rules/records/booking';
import { clamp } from '../clamp';
import { numero, toCents } from './numero';

export const PRICE_MIN_EUR = 50;
export const PRICE_SLIDER_MAX_EUR = 500;
export const PRICE_LIMITE_TECNICO_EUR = 5000;
/** @public */
export const TRAVEL_FEE_MAX_RATE = 0.4;

export function travelFeeMaxEur(priceEur: number): number {
  return Math.max(0, Math.floor(priceEur * TRAVEL_FEE_MAX_RATE));
}

export function travelFeeCents(feeEur: number | null | undefined): number {
  return toCents(feeEur ?? 0);
}

/** The travel fee of a request: the therapist's own, capped. Below the cap it keeps its decimals. */
export function deslocacaoDoPedido(
  priceEur: number,
  profileFeeEur: unknown,
  location: string | null | undefined,
): number {
  if (!seDesloca(location)) return 0;
  return clamp(numero(profileFeeEur), 0, travelFeeMaxEur(priceEur));
}

/** A therapist without a positive lowest price has no price to show yet. */
export function temPreco(value: unknown): value is number {
  return typeof value === 'number' && value > 0;
}

export function formatPriceRange(min: number | null | undefined, max?: number | null): string {
  if (!temPreco(min)) return '—';
  return (max ?? min) === min ? `${min} €` : `${min}–${max} €`;
}
