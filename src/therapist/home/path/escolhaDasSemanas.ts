import type { Outcome } from '@/core/backend/outcome';

/** Null is off. */
type Semanas = number | null;

export type EscolhaDasSemanas = { semanas: Semanas; erro: boolean };

/**
 * Shows each choice at once and saves it without waiting for earlier ones. Only the failure of the latest
 * changes what shows: it goes back to the newest choice that the server confirmed.
 */
export function criarEscolhaDasSemanas(
  inicial: Semanas,
  guardar: (semanas: Semanas) => Promise<Outcome>,
  mostrar: (escolha: EscolhaDasSemanas) => void,
) {
  let confirmada = { toque: 0, semanas: inicial };
  let ultimo = { toque: 0, falhou: false };

  return async function escolher(semanas: Semanas) {
    const este = { toque: ultimo.toque + 1, falhou: false };
    ultimo = este;
    mostrar({ semanas, erro: false });

    este.falhou = (await guardar(semanas)) !== 'done';
    if (!este.falhou && este.toque > confirmada.toque) confirmada = { toque: este.toque, semanas };
    // Also reached by an earlier save that is confirmed after the latest one failed.
    if (ultimo.falhou) mostrar({ semanas: confirmada.semanas, erro: true });
  };
}
