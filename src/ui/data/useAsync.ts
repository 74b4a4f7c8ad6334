import { type DependencyList, useEffect, useEffectEvent, useState } from 'react';
import { BEFORE_FIRST_LOAD, createLoader, type DeviceCopy, type LoadState } from './createLoader';

export type AsyncState<T> = LoadState<T> & ReturnType<typeof createLoader<T>>['actions'];

/** Loads at mount and whenever an item of `dependencies` changes. The actions keep their identity. */
export function useAsync<T>(
  read: () => PromiseLike<T>,
  dependencies: DependencyList = [],
  copy?: DeviceCopy<T>,
): AsyncState<T> {
  const [state, setState] = useState<LoadState<T>>(BEFORE_FIRST_LOAD);
  const [loader] = useState(() => createLoader<T>(setState));
  const start = useEffectEvent(() => loader.start(read, copy));

  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says what its reader depends on
  useEffect(() => start(), dependencies);

  return { ...state, ...loader.actions };
}
