import { useEffectEvent, useLayoutEffect } from 'react';
import { noteMove } from '@/platform/lastPress';
import { useAVista } from './useAoReaparecer';

/**
 * What weighs ignores a press just after `shown` has changed or gone: it may have moved under a finger that was on its way
 * to something else. `null` stands for what is not there yet.
 */
export function useMove(shown: unknown): void {
  const aVista = useAVista();
  const note = useEffectEvent(() => {
    if (aVista()) noteMove();
  });

  // A clean-up runs as something else takes its place.
  useLayoutEffect(() => (shown === null ? undefined : () => note()), [shown]);
}

/** The same for a list whose sections also follow the clock, so that equal data may come to stand elsewhere. */
export function useSectionMove(sections: readonly { key: string; data: readonly unknown[] }[]): void {
  useMove(sections.map(({ key, data }) => key + data.length).join() || null);
}
