import { useState } from 'react';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { hapticSelection } from '@/platform/haptics';
import { LOCALE_LABELS, type Locale, READY_LOCALES } from '@/rules/locales';
import { Icon } from '../icons/Icon';
import { Pressable } from '../Pressable';
import { Sheet } from '../sheet/Sheet';
import { Text } from '../Text';
import { cn } from '../theme/classes';
import { useTheme } from '../theme/ThemeProvider';
import { Flag } from './Flag';

/** The language button, and the sheet it opens. */
export function LanguageSheet({ compact = false }: { compact?: boolean }) {
  const t = useTranslations('a11y');
  const { tokens } = useTheme();
  const { locale, setLocale } = useLocaleControl();
  const [open, setOpen] = useState(false);

  function show() {
    hapticSelection();
    setOpen(true);
  }

  function choose(code: Locale) {
    hapticSelection();
    setOpen(false);
    setLocale(code);
  }

  return (
    <>
      <Pressable
        aria-label={`${locale.toUpperCase()}, ${t('mudarIdioma')}`}
        hitSlop={compact ? { top: 6, bottom: 6, left: 4, right: 4 } : undefined}
        onPress={show}
        className={cn(
          'flex-row items-center justify-center gap-1 rounded-full border border-line bg-surface',
          compact ? 'h-9 min-w-9 px-2.5' : 'h-10 min-w-10 px-3',
        )}
      >
        <Flag locale={locale} width={compact ? 16 : 18} />
        <Text className={cn('font-semibold', compact ? 'text-xs' : 'text-sm')}>{locale.toUpperCase()}</Text>
      </Pressable>

      <Sheet
        visible={open}
        onClose={() => setOpen(false)}
        title={t('idiomas')}
        maxHeight={0.72}
        contentClassName="gap-0 px-0 pt-0"
      >
        {READY_LOCALES.map((code) => {
          const current = code === locale;
          return (
            <Pressable
              key={code}
              aria-selected={current}
              escala={0.99}
              onPress={() => choose(code)}
              className={cn('flex-row items-center gap-3 px-5 py-3.5', current && 'bg-primary-tint')}
            >
              <Flag locale={code} width={26} />
              <Text className={cn('grow text-base', current && 'font-semibold text-primary')}>
                {LOCALE_LABELS[code]}
              </Text>
              {current && <Icon name="visto" size={18} strokeWidth={2.2} color={tokens.primary} />}
            </Pressable>
          );
        })}
      </Sheet>
    </>
  );
}
