import { useEffect } from 'react';
import { newIntention } from '@/core/backend/intentions';
import { postJson } from '@/core/backend/postJson';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { CHAVE_POR_DIZER, type LocaleReply, type LocaleRequest } from '@/core/i18n/localeStore';
import { DEMO } from '@/core/settings';
import { onForeground } from '@/platform/appState';
import { storage } from '@/platform/storage';
import type { Locale } from '@/rules/locales';
import { useAuth } from './AuthProvider';
import { useAoSair } from './useAoSair';

const CHAVE = 'quorela.lingua-dita';

const estaPorDizer = async (locale: Locale) => (await storage.getItem(CHAVE_POR_DIZER)) === locale;

async function dizerLingua(userId: string, locale: Locale, overtaken: AbortSignal) {
  const par = `${userId}:${locale}`;
  const escolhida = await estaPorDizer(locale);
  if (!escolhida && (await storage.getItem(CHAVE)) === par) return;
  const request: LocaleRequest = escolhida ? { locale } : { locale, soSeVazio: true };
  const reply = await postJson<LocaleReply>('/api/locale', newIntention(), request);
  if (!reply.ok || reply.guardado !== true || overtaken.aborted) return;
  await storage.setItem(CHAVE, par);
  if (escolhida) await storage.removeItem(CHAVE_POR_DIZER);
}

/** Gives an account the language that was chosen here or, if it has none yet, the one that the app is showing. */
export function LinguaDaConta() {
  const userId = useAuth().user?.id;
  const { locale, pronta } = useLocaleControl();
  useAoSair(() => void storage.removeItem(CHAVE_POR_DIZER));

  useEffect(() => {
    if (!userId || !pronta || DEMO) return;
    const run = new AbortController();
    const dizer = () => dizerLingua(userId, locale, run.signal);
    void dizer();
    const stop = onForeground(async () => {
      if (await estaPorDizer(locale)) await dizer();
    });
    return () => {
      stop();
      run.abort();
    };
  }, [userId, locale, pronta]);

  return null;
}
