import { WEB_PREVIEW } from '@/core/settings';
import { createStore, useStore } from '@/core/store';

/** What the bottom bar's badge knows of the user's reputation pass. */
export type ResumoDoPasse = {
  nivel: number;
  /** Progress towards the next level, 0 to 100. */
  pct: number;
  /** Rewards earned and not yet opened. */
  porAbrir: number;
};

const AMOSTRA: ResumoDoPasse = { nivel: 6, pct: 59, porAbrir: 2 };

const atual = createStore(
  WEB_PREVIEW ? AMOSTRA : null,
  (a, b) => a?.nivel === b?.nivel && a?.pct === b?.pct && a?.porAbrir === b?.porAbrir,
);

/** Publishes a summary; one equal to the current summary re-renders nobody. */
export function definirResumoDoPasse(resumo: ResumoDoPasse | null): void {
  atual.set(resumo);
}

export function useResumoDoPasse(): ResumoDoPasse | null {
  return useStore(atual);
}
