import { useState } from 'react';
import { horaCerta } from '@/core/horaCerta';
import { MINUTE_MS } from '@/rules/time/units';
import { keepEqual } from '../data/keepEqual';
import { usePolling } from './usePolling';

/**
 * What `read` makes of the server's time in epoch milliseconds, for a screen that stays open for days. The clock is looked at
 * every minute and on coming back, and only another answer renders.
 */
export function useClock<T>(read: (nowMs: number) => T): T {
  const [now, setNow] = useState(horaCerta);

  function follow() {
    const [shown, next] = [read(now), read(horaCerta())];
    if (keepEqual(shown, next) !== shown) setNow(horaCerta());
  }
  usePolling(follow, MINUTE_MS, { immediate: true });

  return read(now);
}
