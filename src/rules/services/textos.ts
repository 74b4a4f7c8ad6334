import type { Locale } from '../locales';
import { isServiceSlug, type ServiceSlug } from './catalogue';
import { lingua } from './lingua';
import ar from './texts/ar.json';
import da from './texts/da.json';
import de from './texts/de.json';
import en from './texts/en.json';
import enUS from './texts/en-US.json';
import es from './texts/es.json';
import fr from './texts/fr.json';
import it from './texts/it.json';
import ja from './texts/ja.json';
import nl from './texts/nl.json';
import no from './texts/no.json';
import pl from './texts/pl.json';
import pt from './texts/pt.json';
import ptBR from './texts/pt-BR.json';
import ru from './texts/ru.json';
import zh from './texts/zh.json';

type TextoDoServico = {
  label: string;
  /** One line, up to about 50 characters. */
  desc: string;
};

export const TEXTOS_SERVICOS: Record<Locale, Record<ServiceSlug, TextoDoServico>> = {
  pt,
  'pt-BR': ptBR,
  en,
  'en-US': enUS,
  es,
  fr,
  de,
  it,
  nl,
  pl,
  ru,
  zh,
  ja,
  ar,
  da,
  no,
};

function textoDe(slug: string, locale?: string | null): TextoDoServico | null {
  return isServiceSlug(slug) ? TEXTOS_SERVICOS[lingua(locale)][slug] : null;
}

/** An unknown slug is shown as it is. */
export function serviceLabel(slug: string, locale?: string | null): string {
  return textoDe(slug, locale)?.label ?? slug;
}

export function serviceDesc(slug: string, locale?: string | null): string {
  return textoDe(slug, locale)?.desc ?? '';
}
