import { formatNumber } from '@/rules/intl';
import { bcp47 } from '@/rules/locales';
import { arredondar } from '@/rules/money/numero';

export function formatNota(value: number, locale: string): string {
  return formatNumber(arredondar(value, 1), bcp47(locale), {
    minimumFractionDigits: 1,
    maximumFractionDigits: 1,
  });
}

/** A rating is shown only when `hasReviews` is true. */
export function ratingSummary(stars: number | null | undefined, count: number | null | undefined) {
  return count && typeof stars === 'number' ? { stars, hasReviews: true } : { stars: 0, hasReviews: false };
}
