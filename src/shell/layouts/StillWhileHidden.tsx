import { useIsFocused } from 'expo-router/react-navigation';
import { type ReactNode, use, useState } from 'react';
import { LocaleContext, useLocaleControl } from '@/core/i18n/I18nProvider';
import { TranslatorsContext } from '@/core/i18n/useTranslations';
import { ThemeOf, useAppTheme } from '@/ui/theme/ThemeProvider';

/**
 * A screen that was left stays mounted, and its effects run on. It hears of another theme or language only when it
 * shows again, so that the change costs no more than what is in sight.
 */
export function StillWhileHidden({ children }: { children: ReactNode }) {
  const hidden = !useIsFocused();
  const theme = useLastSeen(useAppTheme(), hidden);
  const locale = useLastSeen(useLocaleControl(), hidden);
  const translators = useLastSeen(use(TranslatorsContext), hidden);

  return (
    <LocaleContext value={locale}>
      <TranslatorsContext value={translators}>
        <ThemeOf theme={theme}>{children}</ThemeOf>
      </TranslatorsContext>
    </LocaleContext>
  );
}

function useLastSeen<T>(value: T, hidden: boolean): T {
  const [seen, setSeen] = useState({ value });
  if (hidden || seen.value === value) return seen.value;
  setSeen({ value });
  return value;
}
