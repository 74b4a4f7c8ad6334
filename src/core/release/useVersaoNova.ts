import { useEffect } from 'react';
import { getPublicJson } from '@/core/backend/postJson';
import { recover } from '@/core/failures';
import { settings } from '@/core/settings';
import { createStore, useStore } from '@/core/store';
import { compararVersoes } from './compararVersoes';

type VersionReply = { version?: unknown };

const publicada = createStore<string | null>(null);
let aPedir = false;

/** Asked once per run. After a failure, the next screen that wants to know asks again. */
async function pedirVersao() {
  if (aPedir || publicada.get()) return;
  aPedir = true;
  const reply = await getPublicJson<VersionReply>('/api/app/version').catch(recover('versao', null));
  if (reply?.version && typeof reply.version === 'string') publicada.set(reply.version);
  aPedir = false;
}

export function useVersaoNova(): { aCorrer: string; ultima: string | null; haAtualizacao: boolean } {
  const ultima = useStore(publicada);
  const aCorrer = settings.appVersion;

  useEffect(() => {
    void pedirVersao();
  }, []);

  return {
    aCorrer,
    ultima,
    haAtualizacao: Boolean(ultima && aCorrer && compararVersoes(ultima, aCorrer) > 0),
  };
}
