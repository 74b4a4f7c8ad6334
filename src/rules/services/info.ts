import type { Locale } from '../locales';
import { isServiceSlug, type ServiceSlug } from './catalogue';
import { lingua } from './lingua';

interface InfoDoServico {
  /** Technique, pressure and rhythm, up to about 230 characters. */
  sobre: string;
  /** Who it suits, up to about 185 characters. May hold one `<strong>` phrase: see `trocosDe`. */
  paraQuem: string;
}

/** Only a service's own sheet shows these, so a browser fetches one language of them when it opens. */
export const INFO_DOS_SERVICOS: Record<
  Locale,
  () => Promise<{ default: Record<ServiceSlug, InfoDoServico> }>
> = {
  pt: () => import('./about/pt.json'),
  'pt-BR': () => import('./about/pt-BR.json'),
  en: () => import('./about/en.json'),
  'en-US': () => import('./about/en-US.json'),
  es: () => import('./about/es.json'),
  fr: () => import('./about/fr.json'),
  de: () => import('./about/de.json'),
  it: () => import('./about/it.json'),
  nl: () => import('./about/nl.json'),
  pl: () => import('./about/pl.json'),
  ru: () => import('./about/ru.json'),
  zh: () => import('./about/zh.json'),
  ja: () => import('./about/ja.json'),
  ar: () => import('./about/ar.json'),
  da: () => import('./about/da.json'),
  no: () => import('./about/no.json'),
};

export async function serviceInfo(slug: string, locale?: string | null): Promise<InfoDoServico | null> {
  return isServiceSlug(slug) ? (await INFO_DOS_SERVICOS[lingua(locale)]()).default[slug] : null;
}

/** Cuts a `paraQuem` text at its `<strong>` marks, so that a screen never shows them. */
export function trocosDe(paraQuem: string): { texto: string; forte: boolean }[] {
  return paraQuem
    .split(/<\/?strong>/)
    .map((texto, index) => ({ texto, forte: index % 2 === 1 }))
    .filter(({ texto }) => texto !== '');
}
