import pt from '@/catalogues/pt.json';
import { SAMPLES, settings } from '@/core/settings';
import type { Locale } from '@/rules/locales';
import type { Catalogue } from './keys';

/** Phones carry every catalogue and evaluate one on first use; a browser fetches it then. */
const MESSAGES: Record<Locale, () => Promise<{ default: Catalogue }>> = {
  pt: async () => ({ default: pt }),
  'pt-BR': () => import('@/catalogues/pt-BR.json'),
  en: () => import('@/catalogues/en.json'),
  'en-US': () => import('@/catalogues/en-US.json'),
  es: () => import('@/catalogues/es.json'),
  fr: () => import('@/catalogues/fr.json'),
  de: () => import('@/catalogues/de.json'),
  it: () => import('@/catalogues/it.json'),
  nl: () => import('@/catalogues/nl.json'),
  pl: () => import('@/catalogues/pl.json'),
  ru: () => import('@/catalogues/ru.json'),
  zh: () => import('@/catalogues/zh.json'),
  ja: () => import('@/catalogues/ja.json'),
  ar: () => import('@/catalogues/ar.json'),
  no: () => import('@/catalogues/no.json'),
  da: () => import('@/catalogues/da.json'),
};

/** A few texts name the web host, and the catalogues cannot know the build's. */
function ofThisBuild(catalogue: Catalogue): Catalogue {
  const texts: Catalogue = JSON.parse(
    JSON.stringify(catalogue).replaceAll('quorela.example', settings.webHost),
  );
  // Nobody ever answers a sample build.
  if (SAMPLES) {
    const { comum, auth, marcacoes } = texts;
    comum.semResposta = auth.form.error = auth.form.erroGoogle = marcacoes.erro.pagamento = comum.amostra;
  }
  return texts;
}

export const DEFAULT_CATALOGUE = ofThisBuild(pt);

const loaded = new Map<Locale, Catalogue>([['pt', DEFAULT_CATALOGUE]]);

export async function loadCatalogue(locale: Locale): Promise<Catalogue> {
  const catalogue = loaded.get(locale) ?? ofThisBuild((await MESSAGES[locale]()).default);
  loaded.set(locale, catalogue);
  return catalogue;
}
