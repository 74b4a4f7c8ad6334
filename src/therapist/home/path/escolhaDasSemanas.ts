import type { Failure, Outcome } from '@/core/backend/outcome';

/** Null is off. */
type Semanas = number | null;

export type EscolhaDasSemanas = { semanas: Semanas; falha: Failure | null };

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
  let ultimo: { toque: number; falha: Failure | null } = { toque: 0, falha: null };

  return async function escolher(semanas: Semanas) {
    const este: typeof ultimo = { toque: ultimo.toque + 1, falha: null };
    ultimo = este;
    mostrar({ semanas, falha: null });

    const desfecho = await guardar(semanas);
    if (desfecho !== 'done') este.falha = desfecho;
    else if (este.toque > confirmada.toque) confirmada = { toque: este.toque, semanas };
    // Also reached by an earlier save that is confirmed after the latest one failed.
    if (ultimo.falha) mostrar({ semanas: confirmada.semanas, falha: ultimo.falha });
  };
}
