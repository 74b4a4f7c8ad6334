import { clamp } from '@/rules/clamp';

/** A long computation. Each `yield` is a point where it may pause, to let gestures and frames through. */
export type Trabalho<T = void> = Generator<void, T, void>;

// The shortest slice leaves room for a frame of the globe within a frame of the screen.
const MENOR_FATIA_MS = 10;
const MAIOR_FATIA_MS = 40;

/**
 * Runs a job in slices, the first at once and each of the rest in a task of its own. Returns what cancels it.
 * A slice lasts as long as the wait before it, so that slow frames do not starve the job.
 */
export function aosPoucos(trabalho: Trabalho, onFim?: () => void): () => void {
  let temporizador: ReturnType<typeof setTimeout> | undefined;
  function fatia(pausadoEm: number) {
    const agora = Date.now();
    const fim = agora + clamp(agora - pausadoEm, MENOR_FATIA_MS, MAIOR_FATIA_MS);
    do {
      if (trabalho.next().done) return onFim?.();
    } while (Date.now() < fim);
    temporizador = setTimeout(fatia, 0, Date.now());
  }
  fatia(Date.now());
  return () => clearTimeout(temporizador);
}

/** Runs a job that is known to be short. */
export function deUmaVez<T>(trabalho: Trabalho<T>): T {
  let passo = trabalho.next();
  while (!passo.done) passo = trabalho.next();
  return passo.value;
}
