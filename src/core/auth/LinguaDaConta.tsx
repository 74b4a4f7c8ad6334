import { useEffect } from 'react';
import { newIntention } from '@/core/backend/intentions';
import { postJson } from '@/core/backend/postJson';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { CHAVE_POR_DIZER, dizerEscolha, type LocaleReply, type LocaleRequest } from '@/core/i18n/localeStore';
import { DEMO } from '@/core/settings';
import { onForeground } from '@/platform/appState';
import { storage } from '@/platform/storage';
import type { Locale } from '@/rules/locales';
import { useAuth } from './AuthProvider';
import { useAoSair } from './useAoSair';

const CHAVE = 'quorela.lingua-dita';

async function dizerLingua(userId: string, locale: Locale, overtaken: AbortSignal) {
  await dizerEscolha();
  const par = `${userId}:${locale}`;
  if (overtaken.aborted || (await storage.getItem(CHAVE)) === par) return;
  const request: LocaleRequest = { locale, soSeVazio: true };
  const reply = await postJson<LocaleReply>('/api/locale', newIntention(), request);
  if (reply.ok && reply.guardado === true && !overtaken.aborted) await storage.setItem(CHAVE, par);
}

/** Gives an account the language that was chosen here or, if it has none yet, the one that the app is showing. */
export function LinguaDaConta() {
  const userId = useAuth().user?.id;
  const { locale, pronta } = useLocaleControl();
  useAoSair(() => void storage.removeItem(CHAVE_POR_DIZER));

  useEffect(() => {
    if (!userId || !pronta || DEMO) return;
    const run = new AbortController();
    void dizerLingua(userId, locale, run.signal);
    const stop = onForeground(dizerEscolha);
    return () => {
      stop();
      run.abort();
    };
  }, [userId, locale, pronta]);

  return null;
}
