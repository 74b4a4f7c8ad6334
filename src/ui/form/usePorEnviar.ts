import { useState } from 'react';
import { createIntentions } from '@/core/backend/intentions';
import { createStore, type Store } from '@/core/store';

type PorEnviar<T> = { rascunho: Store<T>; intencaoDe: ReturnType<typeof createIntentions> };

/** In memory only: messages and addresses do not belong in the device's storage. */
const guardados = new Map<string, unknown>();

/** What one person left unsent is not for the next. */
export const esquecerPorEnviar = () => guardados.clear();

const novo = <T>(vazio: T): PorEnviar<T> => ({
  rascunho: createStore(vazio),
  intencaoDe: createIntentions(),
});

function guardadoPara<T>(destino: string, vazio: T): PorEnviar<T> {
  if (!guardados.has(destino)) guardados.set(destino, novo(vazio));
  return guardados.get(destino) as PorEnviar<T>;
}

/**
 * A draft and its intentions. Under a `destino`, the id of what it is written for, they outlive the screen: whoever
 * sends the draft empties it there, as the screen may be gone by then.
 */
export function usePorEnviar<T>(vazio: T, destino?: string): PorEnviar<T> {
  const [doEcra] = useState(() => novo(vazio));
  return destino ? guardadoPara(destino, vazio) : doEcra;
}
