/** The languages of the per-language tables that live outside the message catalogues. */
export const LINGUAS = [
  'pt',
  'pt-BR',
  'en',
  'en-US',
  'es',
  'fr',
  'de',
  'it',
  'nl',
  'pl',
  'ru',
  'zh',
  'ja',
  'ar',
  'da',
  'no',
] as const;

export type Lingua = (typeof LINGUAS)[number];

/** The locale itself, else its base language, else Portuguese. */
export function lingua(locale?: string | null): Lingua {
  const listada = (code: unknown) => LINGUAS.find((candidate) => candidate === code);
  return listada(locale) ?? listada(locale?.split('-')[0]) ?? 'pt';
}
