import { useRef, useState } from 'react';
import type { Outcome } from '@/core/backend/outcome';
import { recover } from '@/core/failures';

/**
 * Shows a change at once, and takes it back when its write fails. It starts again from `loaded` when that changes.
 * A change made during a write is ignored, or with `queue` waits its turn, so the server ends on the last tap.
 */
export function useOptimisticValue<T>(loaded: T, { queue = false } = {}) {
  const key = JSON.stringify(loaded);
  const [confirmed, setConfirmed] = useState({ key, value: loaded });
  const [pending, setPending] = useState<{ value: T } | null>(null);
  const [outcome, setOutcome] = useState<Outcome | null>(null);
  const lastWrite = useRef<Promise<unknown>>(null);
  if (confirmed.key !== key) {
    setConfirmed({ key, value: loaded });
    // What was read since tells.
    if (outcome === 'unknown') setOutcome(null);
  }

  /** `write` says how it ended, or gives the value that the server holds instead. Never rejects. */
  async function change(value: T, write: () => Promise<Outcome | { value: T }>): Promise<Outcome> {
    if (lastWrite.current && !queue) return 'failed';
    setPending({ value });
    setOutcome(null);
    const thisWrite = Promise.resolve(lastWrite.current)
      .then(write)
      .catch(recover('write', 'unknown' as const));
    lastWrite.current = thisWrite;

    const answer = await thisWrite;
    const ended = typeof answer === 'object' ? 'done' : answer;
    const held = typeof answer === 'object' ? answer.value : value;
    if (ended === 'done') setConfirmed((before) => ({ ...before, value: held }));
    if (lastWrite.current === thisWrite) {
      lastWrite.current = null;
      setPending(null);
      setOutcome(ended);
    }
    return ended;
  }

  return { value: (pending ?? confirmed).value, busy: pending !== null, outcome, change };
}
