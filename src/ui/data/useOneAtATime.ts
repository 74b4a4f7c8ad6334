import { useState } from 'react';

/**
 * Guards the actions of a list against double presses: while one runs for an item, its question included,
 * any other for that item is ignored. It draws nothing, unlike `useBusy`.
 */
export function useOneAtATime() {
  const [running] = useState(() => new Set<string>());

  return async (id: string, action: () => Promise<unknown>): Promise<void> => {
    if (running.has(id)) return;
    running.add(id);
    await action().finally(() => running.delete(id));
  };
}
