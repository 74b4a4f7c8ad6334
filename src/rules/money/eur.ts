import { bcp47 } from '@/rules/locales';
import { toCents } from './numero';

/** Every form rounds as a transfer does, so that one amount never reads a cent apart on two screens. */
function aoCentimo(amount: number): number {
  const cents = toCents(Math.abs(amount));
  // A debit rounds like the credit it mirrors, and a remainder below zero is not "-0,00".
  return (amount < 0 && cents > 0 ? -cents : cents) / 100;
}

/** "1500,00 €" in every language: the form of the therapist's and the admin's screens. */
export function eur(amount: number): string {
  return `${aoCentimo(amount).toFixed(2).replace('.', ',')} €`;
}

function currency(amount: number, locale: string, decimals: number): string {
  return amount.toLocaleString(bcp47(locale), {
    style: 'currency',
    currency: 'EUR',
    // Some engines refuse a maximum below the currency's default minimum.
    minimumFractionDigits: decimals,
    maximumFractionDigits: decimals,
  });
}

/** Euros in the locale's own form, for the tax and pass screens. */
export function formatEur(amount: number, locale: string): string {
  return currency(aoCentimo(amount), locale, 2);
}

export function formatEurRedondo(amount: number, locale: string): string {
  return currency(amount, locale, 0);
}
