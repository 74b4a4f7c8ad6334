import { currentPosition, type Position, type WatchOptions, watchPosition } from '@/platform/location';

const SILENCIO_MAXIMO_MS = 30_000;
/** A phone that gives away only its approximate position is kilometres off. */
const RAIO_MAXIMO_M = 1000;

export const situada = ({ accuracy }: Pick<Position, 'accuracy'>) =>
  accuracy === null || accuracy <= RAIO_MAXIMO_M;

type OpcoesDaVigia = Omit<WatchOptions, 'mayShowUserSettingsDialog'>;

/**
 * At most one position watch, however its starts and stops overlap. Until it is stopped, it reports a position or
 * the lack of one every 30 seconds: a phone's own watch says nothing while nobody moves, on Android nothing when
 * location is switched off, and on iOS it then ends for good.
 */
export function criarVigia(
  opcoes: OpcoesDaVigia,
  aoMover: (position: Position) => void,
  aoFalhar: () => void,
) {
  let remover: (() => void) | null = null;
  let arranque: Promise<void> | null = null;
  let batida: ReturnType<typeof setInterval> | undefined;

  const receber = (position: Position) => (situada(position) ? aoMover(position) : aoFalhar());

  function largar() {
    remover?.();
    remover = null;
    arranque = null;
  }

  function stopWatching() {
    clearInterval(batida);
    batida = undefined;
    largar();
  }

  /** Rejects when the watch cannot start. Only a start that may show the dialog replaces a running watch. */
  function iniciarEnvio(mayShowUserSettingsDialog: boolean): Promise<void> {
    if (arranque) return arranque;
    if (remover && !mayShowUserSettingsDialog) return Promise.resolve();
    largar();
    batida ??= setInterval(conferir, SILENCIO_MAXIMO_MS);

    const aoAcabar = () => {
      largar();
      aoFalhar();
    };
    const este: Promise<void> = watchPosition({ ...opcoes, mayShowUserSettingsDialog }, receber, aoAcabar)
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

  /** Starts the watch if it is not running, and reports where the phone is now. Never rejects. */
  async function conferir(): Promise<void> {
    const pronta = iniciarEnvio(false);
    const esta = batida;
    try {
      await pronta;
      const agora = await currentPosition({ accuracy: opcoes.accuracy, mayShowUserSettingsDialog: false });
      if (batida === esta) receber(agora);
    } catch {
      if (batida === esta) aoFalhar();
    }
  }

  return { iniciarEnvio, conferir, stopWatching };
}
