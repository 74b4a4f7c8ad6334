import { useState } from 'react';
import { avancoDoServidor } from '@/core/horaCerta';
import { useStore } from '@/core/store';
import { usePolling } from './usePolling';

/** The server's time in epoch milliseconds, renewed every `intervalMs` while the screen is active and on coming back. */
export function useNow(intervalMs = 1000, enabled = true): number {
  const [now, setNow] = useState(Date.now);
  const avanco = useStore(avancoDoServidor);
  usePolling(() => setNow(Date.now()), intervalMs, { enabled, immediate: true });
  return now + avanco;
}
