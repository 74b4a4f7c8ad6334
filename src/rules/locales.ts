/** Each language's own name, in the order in which the languages are offered. */
export const LOCALE_LABELS = {
  pt: 'Português (Portugal)',
  'pt-BR': 'Português (Brasil)',
  en: 'English (UK)',
  'en-US': 'English (US)',
  es: 'Español',
  fr: 'Français',
  de: 'Deutsch',
  it: 'Italiano',
  nl: 'Nederlands',
  pl: 'Polski',
  ru: 'Русский',
  zh: '中文',
  ja: '日本語',
  ar: 'العربية',
  no: 'Norsk',
  da: 'Dansk',
} as const;

export type Locale = keyof typeof LOCALE_LABELS;

export const READY_LOCALES = Object.keys(LOCALE_LABELS) as readonly Locale[];
export const DEFAULT_LOCALE: Locale = 'pt';
const RTL_LOCALES: readonly string[] = ['ar'];

/**
 * Regional codes with the plural rules of their base language.
 * @public
 */
export const PLURAL_ALIASES = { 'en-US': 'en', 'pt-BR': 'pt' } as const;

export function isLocale(code: unknown): code is Locale {
  return READY_LOCALES.includes(code as Locale);
}

export function isRtlLocale(code: string): boolean {
  return RTL_LOCALES.includes(code);
}

/** The tag that formats dates and numbers. Left bare, "pt" would format as Brazil and "en" as the United States. */
export function bcp47(locale?: string | null): string {
  if (!locale || locale === 'pt') return 'pt-PT';
  return locale === 'en' ? 'en-GB' : locale;
}

/** Norwegian phones name one of the two written standards, never "no". */
const NORWEGIAN = ['nb', 'nn'];

const localeNamed = (code: string) => READY_LOCALES.find((locale) => locale.toLowerCase() === code);

/** The locale for the first preference that has one, by its whole tag or else by its language. */
export function matchLocale(
  preferences: readonly { languageTag?: string | null; languageCode?: string | null }[],
): Locale {
  for (const { languageTag, languageCode } of preferences) {
    if (!languageTag) continue;
    const language = (languageCode || languageTag.replace(/-.*/, '')).toLowerCase();
    const match =
      localeNamed(languageTag.toLowerCase()) ?? localeNamed(NORWEGIAN.includes(language) ? 'no' : language);
    if (match) return match;
  }
  return DEFAULT_LOCALE;
}
