import { createContext, use, useState } from 'react';
import { createStore, type Store, useStore } from '@/core/store';

export const RowStates = createContext<Map<string, unknown> | null>(null);

/** State that a row of a `ScreenList` finds again when it scrolls back into the window. Elsewhere, plain state. */
export function useRowState<T>(key: string, initial: T) {
  const states = use(RowStates);
  const [store] = useState(() => {
    const kept = (states?.get(key) as Store<T> | undefined) ?? createStore(initial);
    states?.set(key, kept);
    return kept;
  });
  return [useStore(store), (change: (before: T) => T) => store.set(change(store.get()))] as const;
}
