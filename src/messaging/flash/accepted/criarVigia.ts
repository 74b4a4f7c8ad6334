import { type Position, watchPosition } from '@/platform/location';

const OPCOES = { accuracy: 'high', timeInterval: 10_000, distanceInterval: 25 } as const;

/** At most one position watch, however its starts and stops overlap. */
export function criarVigia(aoMover: (position: Position) => void, aoFalhar: () => void) {
  let remover: (() => void) | null = null;
  let arranque: Promise<void> | null = null;

  function stopWatching() {
    remover?.();
    remover = null;
    arranque = null;
  }

  /** Rejects when the watch cannot start. Only a start that may show the dialog replaces a running watch. */
  function iniciarEnvio(mayShowUserSettingsDialog: boolean): Promise<void> {
    if (arranque) return arranque;
    if (remover && !mayShowUserSettingsDialog) return Promise.resolve();
    stopWatching();

    const este: Promise<void> = watchPosition({ ...OPCOES, mayShowUserSettingsDialog }, aoMover, aoFalhar)
      .then((parar) => {
        if (arranque === este) remover = parar;
        else parar();
      })
      .finally(() => {
        if (arranque === este) arranque = null;
      });
    arranque = este;
    return este;
  }

  return { iniciarEnvio, stopWatching, aCorrer: () => remover !== null };
}
