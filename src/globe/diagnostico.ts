import { GLOBE_LOG } from '@/core/settings';

/** The globe never shows an error: what fails is left out of the picture and named here. */
export function avisar(linha: string): void {
  console.warn(`[globo3d] ${linha}`);
}

export function anotar(linha: string): void {
  if (GLOBE_LOG) console.info(`[globo3d] ${linha}`);
}

/** Runs a step the globe can live without; a failure is logged as `falha` and gives null. */
export function tentar<T>(falha: string, passo: () => T): T | null {
  try {
    return passo();
  } catch (erro) {
    avisar(`${falha} (${erro})`);
    return null;
  }
}

/** The same, for failures that are not worth a line. */
export function ouNada<T>(passo: () => T): T | null {
  try {
    return passo();
  } catch {
    return null;
  }
}
