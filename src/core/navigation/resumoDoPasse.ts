import { SAMPLES } from '@/core/settings';
import { createStore, useStore } from '@/core/store';

/** What the bottom bar's badge knows of the user's reputation pass. */
export type ResumoDoPasse = {
  nivel: number;
  /** Progress towards the next level, 0 to 100. */
  pct: number;
  /** Rewards earned and not yet opened. */
  porAbrir: number;
};

const criarResumo = (amostra: ResumoDoPasse) =>
  createStore(
    SAMPLES ? amostra : null,
    (a, b) => a?.nivel === b?.nivel && a?.pct === b?.pct && a?.porAbrir === b?.porAbrir,
  );

/** A therapist who also books has a level on each side. */
const resumos = {
  cliente: criarResumo({ nivel: 2, pct: 13, porAbrir: 1 }),
  massagista: criarResumo({ nivel: 6, pct: 59, porAbrir: 2 }),
};

/** Publishes a summary; one equal to the current summary re-renders nobody. */
export function definirResumoDoPasse(papel: keyof typeof resumos, resumo: ResumoDoPasse): void {
  resumos[papel].set(resumo);
}

export function esquecerResumosDoPasse(): void {
  for (const resumo of Object.values(resumos)) resumo.set(null);
}

export function useResumoDoPasse(papel: keyof typeof resumos): ResumoDoPasse | null {
  return useStore(resumos[papel]);
}
