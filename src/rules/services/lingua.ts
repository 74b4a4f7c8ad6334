import { isLocale, type Locale } from '../locales';

/** The language of a text that lives outside the message catalogues: the locale, else its base, else Portuguese. */
export function lingua(locale?: string | null): Locale {
  return [locale, locale?.split('-')[0]].find(isLocale) ?? 'pt';
}
