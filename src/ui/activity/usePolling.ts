import { useEffect, useEffectEvent } from 'react';
import { recover } from '@/core/failures';
import { useEcraAtivo } from './useEcraAtivo';

interface PollingOptions {
  enabled?: boolean;
  /** Also run as soon as polling starts or resumes. */
  immediate?: boolean;
  /** Goes on under another screen and in the background, for as long as the screen is mounted. */
  always?: boolean;
}

/**
 * Runs `task` every `intervalMs` while the screen is active. A beat is skipped while the last run is still
 * going, and a run that fails is simply tried again on the next.
 */
export function usePolling(
  task: () => unknown,
  intervalMs: number,
  { enabled = true, immediate = false, always = false }: PollingOptions = {},
): void {
  const polling = (useEcraAtivo() || always) && enabled;
  const run = useEffectEvent(async () => task());

  useEffect(() => {
    if (!polling) return;
    let running = false;
    const beat = async () => {
      if (running) return;
      running = true;
      await run().catch(recover('polling'));
      running = false;
    };

    if (immediate) void beat();
    const timer = setInterval(beat, intervalMs);
    return () => clearInterval(timer);
  }, [polling, intervalMs, immediate]);
}
