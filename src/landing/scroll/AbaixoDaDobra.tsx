import { type ReactNode, startTransition, useEffect, useState } from 'react';

/** The length of a screen's opening transition: the longest the lower page waits. */
const ESPERA_MAXIMA_MS = 300;

function quandoLivre(tarefa: () => void): () => void {
  // Safari has no idle callback.
  if (typeof requestIdleCallback === 'undefined') {
    const timer = setTimeout(tarefa, ESPERA_MAXIMA_MS);
    return () => clearTimeout(timer);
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
