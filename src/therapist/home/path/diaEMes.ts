import { bcp47 } from '@/rules/locales';

/** Read in UTC, so that a Lisbon date stays the same on every device. */
export function diaEMes(iso: string, locale: string): string {
  return new Date(iso).toLocaleDateString(bcp47(locale), { day: 'numeric', month: 'short', timeZone: 'UTC' });
}
