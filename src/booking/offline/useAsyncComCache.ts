import { type DependencyList, useEffect, useEffectEvent, useState } from 'react';
import { copiasDoAparelho } from './copias';
import { criarCarregador, ESTADO_INICIAL, type EstadoComCache } from './criarCarregador';

export type AsyncStateComCache<T> = EstadoComCache<T> & ReturnType<typeof criarCarregador<T>>['actions'];

/** `useAsync` for a list that must open without a network. `read` gives plain JSON data only. */
export function useAsyncComCache<T>(
  key: string,
  read: () => PromiseLike<T>,
  dependencies: DependencyList = [],
): AsyncStateComCache<T> {
  const [estado, setEstado] = useState<EstadoComCache<T>>(ESTADO_INICIAL);
  const [carregador] = useState(() => criarCarregador(copiasDoAparelho<T>(), setEstado));
  const start = useEffectEvent((chave: string) => carregador.start(chave, read));

  useEffect(() => start(key), [key, ...dependencies]);

  return { ...estado, ...carregador.actions };
}
