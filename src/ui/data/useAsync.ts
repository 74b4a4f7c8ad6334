import { type DependencyList, useEffect, useEffectEvent, useState } from 'react';
import { useAoReaparecer, useAVista } from '../activity/useAoReaparecer';
import { useMove } from '../activity/useMove';
import { BEFORE_FIRST_LOAD, createLoader, type DeviceCopy, type LoadState, type Read } from './createLoader';

export type AsyncState<T> = LoadState<T> & ReturnType<typeof createLoader<T>>['actions'];

/**
 * Loads at mount and whenever an item of `dependencies` changes, and silently again each time the screen is looked
 * at anew. An equal answer changes nothing, and the actions keep their identity.
 */
export function useAsync<T>(
  read: Read<T>,
  dependencies: DependencyList = [],
  copy?: DeviceCopy<T>,
): AsyncState<T> {
  const [state, setState] = useState<LoadState<T>>(BEFORE_FIRST_LOAD);
  const aVista = useAVista();
  const [loader] = useState(() => createLoader<T>(setState, aVista));
  const start = useEffectEvent(() => loader.start(read, copy));

  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says what its reader depends on
  useEffect(() => start(), dependencies);
  useAoReaparecer(loader.freshen);
  useMove(state.data);

  return { ...state, ...loader.actions };
}
