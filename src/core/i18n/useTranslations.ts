import { createContext, use } from 'react';
import { DEFAULT_LOCALE } from '@/rules/locales';
import { DEFAULT_CATALOGUE } from './catalogues';
import type { Namespace } from './keys';
import { createTranslators, type Translator } from './translator';

export const DEFAULT_TRANSLATORS = createTranslators(DEFAULT_LOCALE, DEFAULT_CATALOGUE);

export const TranslatorsContext = createContext(DEFAULT_TRANSLATORS);

/** The translator stays the same object until the language changes. */
export function useTranslations<N extends Namespace | undefined = undefined>(namespace?: N): Translator<N> {
  return use(TranslatorsContext)(namespace);
}
