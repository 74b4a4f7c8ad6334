import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { useStore } from '@/core/store';
import { DirectionRoot, isLaidOutRtl } from '@/platform/display/direction';
import { bcp47, isRtlLocale, type Locale } from '@/rules/locales';
import { createLocaleStore } from './localeStore';
import { TranslatorsContext } from './useTranslations';

export type LocaleControl = {
  locale: Locale;
  /** Alerts, with nothing changed, when the language cannot be downloaded. */
  setLocale: (locale: Locale) => void;
  /** How the screen is laid out now, which on a phone differs from the locale's direction until it reloads. */
  isRtl: boolean;
  /** False until the stored choice or the device's language has been applied. */
  pronta: boolean;
};

export const LocaleContext = createContext<LocaleControl | null>(null);

/** Renders at once, in Portuguese until the user's language is known. */
export function I18nProvider({ children }: { children: ReactNode }) {
  const [{ store, start, setLocale }] = useState(createLocaleStore);
  const { locale, translators, pronta } = useStore(store);
  const isRtl = isLaidOutRtl(isRtlLocale(locale));

  useEffect(() => {
    void start();
  }, [start]);

  return (
    <LocaleContext value={{ locale, setLocale, isRtl, pronta }}>
      <TranslatorsContext value={translators}>
        <DirectionRoot rtl={isRtl} lang={bcp47(locale)}>
          {children}
        </DirectionRoot>
      </TranslatorsContext>
    </LocaleContext>
  );
}

export function useLocaleControl(): LocaleControl {
  const control = use(LocaleContext);
  if (!control) throw new Error('useLocaleControl fora do I18nProvider');
  return control;
}
