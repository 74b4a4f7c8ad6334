import { createContext, use, useEffect, useEffectEvent, useState } from 'react';
import { createStore, type Store, useStore } from '@/core/store';

export const RowStates = createContext<Map<string, unknown> | null>(null);

/**
 * State that a row of a `ScreenList` finds again when it scrolls back into the window. Elsewhere, plain state.
 * It starts again from `loaded` when that changes.
 */
export function useRowState<T>(key: string, loaded: T) {
  const states = use(RowStates);
  const from = JSON.stringify(loaded);
  const [store] = useState(() => {
    const kept =
      (states?.get(key) as Store<{ from: string; value: T }> | undefined) ??
      createStore({ from, value: loaded });
    states?.set(key, kept);
    return kept;
  });

  const follow = useEffectEvent(() => {
    if (store.get().from !== from) store.set({ from, value: loaded });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: it follows the loaded value, by its content
  useEffect(() => follow(), [from]);

  const change = (next: (before: T) => T) => store.set({ ...store.get(), value: next(store.get().value) });
  return [useStore(store).value, change] as const;
}
