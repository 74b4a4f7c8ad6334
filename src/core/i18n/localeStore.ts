import { newIntention } from '@/core/backend/intentions';
import { postJson } from '@/core/backend/postJson';
import { registarCategoriaResponder } from '@/core/notifications/categoriaResponder';
import { createStore } from '@/core/store';
import { showAlert } from '@/platform/alert';
import { applyLayoutDirection, isLaidOutRtl, keepLayoutDirection } from '@/platform/display/direction';
import { storage } from '@/platform/storage';
import { DEFAULT_LOCALE, isRtlLocale, LOCALE_LABELS, type Locale } from '@/rules/locales';
import { loadCatalogue } from './catalogues';
import { CHAVE_DA_LINGUA, linguaDoAparelho, linguaEscolhida } from './linguaDaApp';
import { createTranslators } from './translator';
import { DEFAULT_TRANSLATORS } from './useTranslations';

/** With `soSeVazio`, the server stores the language only when the account has none. */
export type LocaleRequest = { locale: Locale; soSeVazio?: true };
export type LocaleReply = { guardado?: boolean };

const RELOAD_WITHIN_MS = 3000;

/** The last choice, until an account holds it: one made while signed out is for the account that signs in next. */
export const CHAVE_POR_DIZER = 'quorela.lingua-por-dizer';

let lastPost = Promise.resolve();

/** Tells the server the choice that it has not heard. One at a time, so that the account ends up with the last. */
export function dizerEscolha(): Promise<void> {
  lastPost = lastPost.then(async () => {
    const locale = await storage.getItem(CHAVE_POR_DIZER);
    if (!locale) return;
    const reply = await postJson<LocaleReply>('/api/locale', newIntention(), { locale });
    if (!reply.ok || !reply.guardado) return;
    if ((await storage.getItem(CHAVE_POR_DIZER)) === locale) await storage.removeItem(CHAVE_POR_DIZER);
  });
  return lastPost;
}

const messageOf = (error: unknown) => (error instanceof Error ? error.message : String(error));

/** The language on show. It changes together with its texts, once their catalogue is at hand. */
export function createLocaleStore() {
  const store = createStore({ locale: DEFAULT_LOCALE, translators: DEFAULT_TRANSLATORS, pronta: false });
  let wanted: Locale | undefined;

  /** Says so and gives false when the catalogue could not be had, which only happens in a browser. */
  async function show(locale: Locale): Promise<boolean> {
    wanted = locale;
    try {
      const catalogue = await loadCatalogue(locale);
      if (wanted === locale)
        store.set({ locale, translators: createTranslators(locale, catalogue), pronta: true });
      return true;
    } catch (error) {
      console.warn('[i18n]', locale, messageOf(error));
      showAlert(LOCALE_LABELS[locale], store.get().translators('comum')('erroCarregar'));
      return false;
    }
  }

  /** Turning the layout round reloads the app, which would cut `unfinished` off. */
  async function alinharSentido(locale: Locale, unfinished?: Promise<unknown>) {
    try {
      const turns = keepLayoutDirection(isRtlLocale(locale));
      await unfinished;
      if (turns && wanted === locale) await applyLayoutDirection();
    } catch (error) {
      console.warn('[i18n] sentido só no próximo arranque:', messageOf(error));
    }
  }

  async function start() {
    const escolhida = await linguaEscolhida();
    if (wanted) return;
    const locale = escolhida ?? linguaDoAparelho();
    await show(locale);
    // A stored choice had its direction aligned when it was made.
    const rtl = isRtlLocale(locale);
    if (!escolhida && isLaidOutRtl(rtl) !== rtl) await alinharSentido(locale);
  }

  async function setLocale(locale: Locale) {
    if (!(await show(locale)) || wanted !== locale) return;
    const told = storage.setItem(CHAVE_POR_DIZER, locale).then(dizerEscolha);
    const patience = new Promise((resolve) => setTimeout(resolve, RELOAD_WITHIN_MS));
    // Aligning may reload the app, which must then find the new choice.
    void storage
      .setItem(CHAVE_DA_LINGUA, locale)
      .then(() => alinharSentido(locale, Promise.race([told, patience])));
    void registarCategoriaResponder(locale);
  }

  return { store, start, setLocale };
}
