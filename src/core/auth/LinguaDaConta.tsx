import { useEffect } from 'react';
import { newIntention } from '@/core/backend/intentions';
import { postJson } from '@/core/backend/postJson';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import type { LocaleReply, LocaleRequest } from '@/core/i18n/localeStore';
import { DEMO } from '@/core/settings';
import { storage } from '@/platform/storage';
import type { Locale } from '@/rules/locales';
import { useAuth } from './AuthProvider';

const CHAVE = 'quorela.lingua-dita';

async function dizerLingua(userId: string, locale: Locale, overtaken: AbortSignal) {
  const par = `${userId}:${locale}`;
  if ((await storage.getItem(CHAVE)) === par) return;
  const request: LocaleRequest = { locale, soSeVazio: true };
  const reply = await postJson<LocaleReply>('/api/locale', newIntention(), request);
  if (reply.ok && reply.guardado === true && !overtaken.aborted) await storage.setItem(CHAVE, par);
}

/** Gives an account that has no language yet the one that the app is showing. */
export function LinguaDaConta() {
  const userId = useAuth().user?.id;
  const { locale, pronta } = useLocaleControl();

  useEffect(() => {
    if (!userId || !pronta || DEMO) return;
    const run = new AbortController();
    void dizerLingua(userId, locale, run.signal);
    return () => run.abort();
  }, [userId, locale, pronta]);

  return null;
}
