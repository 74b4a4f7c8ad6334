import { useRef, useState } from 'react';
import { recover } from '@/core/failures';

/**
 * Shows a change at once, and takes it back when its write fails. It starts again from `loaded` when that changes.
 * A change made during a write is ignored, or with `queue` waits its turn, so the server ends on the last tap.
 */
export function useOptimisticValue<T>(loaded: T, { queue = false } = {}) {
  const key = JSON.stringify(loaded);
  const [confirmed, setConfirmed] = useState({ key, value: loaded });
  const [pending, setPending] = useState<{ value: T } | null>(null);
  const [saved, setSaved] = useState<boolean | null>(null);
  const lastWrite = useRef<Promise<unknown>>(null);
  if (confirmed.key !== key) setConfirmed({ key, value: loaded });

  /** `write` says whether it succeeded, or gives the value that the server holds instead. Never rejects. */
  async function change(value: T, write: () => Promise<boolean | { value: T }>): Promise<boolean> {
    if (lastWrite.current && !queue) return false;
    setPending({ value });
    setSaved(null);
    const thisWrite = Promise.resolve(lastWrite.current).then(write).catch(recover('write', false));
    lastWrite.current = thisWrite;

    const answer = await thisWrite;
    if (answer) setConfirmed((before) => ({ ...before, value: answer === true ? value : answer.value }));
    if (lastWrite.current === thisWrite) {
      lastWrite.current = null;
      setPending(null);
      setSaved(answer !== false);
    }
    return answer !== false;
  }

  return { value: (pending ?? confirmed).value, busy: pending !== null, saved, change };
}
