import { formatNumber } from '@/rules/intl';
import { bcp47 } from '@/rules/locales';
import { arredondar } from './numero';

/** "1500,00 €" in every language: the form of the therapist's and the admin's screens. */
export function eur(amount: number): string {
  return `${arredondar(amount, 2).toFixed(2).replace('.', ',')} €`;
}

function currency(amount: number, locale: string, decimals: number): string {
  return formatNumber(arredondar(amount, decimals), bcp47(locale), {
    style: 'currency',
    currency: 'EUR',
    // Some engines refuse a maximum below the currency's default minimum.
    minimumFractionDigits: decimals,
    maximumFractionDigits: decimals,
  });
}

/** Euros in the locale's own form, for the tax and pass screens. */
export function formatEur(amount: number, locale: string): string {
  return currency(amount, locale, 2);
}

export function formatEurRedondo(amount: number, locale: string): string {
  return currency(amount, locale, 0);
}
