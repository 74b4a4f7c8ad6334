import { type ReactNode, startTransition, useEffect, useState } from 'react';
import { depoisDe } from '@/ui/activity/depoisDe';

/** The length of a screen's opening transition: the longest the lower page waits. */
const ESPERA_MAXIMA_MS = 300;

function quandoLivre(tarefa: () => void): () => void {
  // Safari has no idle callback.
  if (typeof requestIdleCallback === 'undefined') {
    return depoisDe(ESPERA_MAXIMA_MS, tarefa);
  }
  const pedido = requestIdleCallback(tarefa, { timeout: ESPERA_MAXIMA_MS });
  return () => cancelIdleCallback(pedido);
}

/** Mounts its children in one step once the first frame is out, in a render that a touch may interrupt. */
export function AbaixoDaDobra({ children }: { children: ReactNode }) {
  const [pronto, setPronto] = useState(false);
  useEffect(() => quandoLivre(() => startTransition(() => setPronto(true))), []);
  return pronto ? children : null;
}
