import { formatDate } from '@/rules/intl';
import { bcp47 } from '@/rules/locales';

/** "05 de setembro de 2026", or nothing without a date. */
export function instantePorExtenso(instante: string | null, locale: string): string {
  if (!instante) return '';
  return formatDate(instante, bcp47(locale), {
    day: '2-digit',
    month: 'long',
    year: 'numeric',
  });
}

/** The time of an article or a comment: the device's zone, in Portuguese whatever the interface language. */
export function fmtHora(instante: string): string {
  // Piece by piece: asked for together, pt-PT turns the month's name into a number.
  const dia = formatDate(instante, 'pt-PT', { day: '2-digit' });
  const mes = formatDate(instante, 'pt-PT', { month: 'short' });
  return `${dia}\u00a0${mes},\u00a0${formatDate(instante, 'pt-PT', { hour: '2-digit', minute: '2-digit' })}`;
}
