import { formatDate } from '@/rules/intl';
import { bcp47 } from '@/rules/locales';

/** Read in UTC, so that a Lisbon date stays the same on every device. */
export function diaEMesUtc(iso: string, locale: string): string {
  const escrever = (partes: Intl.DateTimeFormatOptions) =>
    formatDate(iso, bcp47(locale), { ...partes, timeZone: 'UTC' });
  const texto = escrever({ day: 'numeric', month: 'short' });
  // European Portuguese turns the pair into figures ("7/01"), but names a month that stands alone.
  return /^\d+\/\d+$/.test(texto) ? `${escrever({ day: 'numeric' })} ${escrever({ month: 'short' })}` : texto;
}
