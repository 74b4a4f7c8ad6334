import { useState } from 'react';
import { useAuth } from '@/core/auth/AuthProvider';
import { newIntention } from '@/core/backend/intentions';
import { createStore } from '@/core/store';

const novo = <T>(vazio: T) => ({ rascunho: createStore(vazio), intencao: newIntention() });
type PorEnviar<T> = ReturnType<typeof novo<T>>;

/** One person's, and in memory only: messages and addresses do not belong in the device's storage. */
const guardados = new Map<string, unknown>();
let dono: string | undefined;

export const esquecerPorEnviar = () => guardados.clear();

function guardadoPara<T>(pessoa: string, destino: string, vazio: T): PorEnviar<T> {
  if (pessoa !== dono) esquecerPorEnviar();
  dono = pessoa;
  if (!guardados.has(destino)) guardados.set(destino, novo(vazio));
  return guardados.get(destino) as PorEnviar<T>;
}

/**
 * A draft and its intention. Under a `destino`, the id of what it is written for, they outlive the screen and a session that
 * the server ended: whoever sends the draft empties it there, as the screen may be gone by then.
 */
export function usePorEnviar<T>(vazio: T, destino?: string): PorEnviar<T> {
  const pessoa = useAuth().user?.id;
  const [doEcra] = useState(() => novo(vazio));
  return pessoa && destino ? guardadoPara(pessoa, destino, vazio) : doEcra;
}
