import { useRef, useState } from 'react';

/**
 * Guards an action against double presses: `run` ignores calls while an earlier one is going, even within
 * the same frame, and `busy` says so. A failure reaches the caller.
 */
export function useBusy() {
  const [busy, setBusy] = useState(false);
  const running = useRef(false);

  function run<T>(action: () => Promise<T>): Promise<T | undefined> {
    if (running.current) return Promise.resolve(undefined);
    running.current = true;
    setBusy(true);
    return new Promise<T>((resolve) => resolve(action())).finally(() => {
      running.current = false;
      setBusy(false);
    });
  }

  return [busy, run] as const;
}
