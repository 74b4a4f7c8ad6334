import { useState } from 'react';
import { usePolling } from './usePolling';

/** The time in epoch milliseconds, renewed every `intervalMs` while the screen is active and on coming back. */
export function useNow(intervalMs = 1000, enabled = true): number {
  const [now, setNow] = useState(Date.now);
  usePolling(() => setNow(Date.now()), intervalMs, { enabled, immediate: true });
  return now;
}
