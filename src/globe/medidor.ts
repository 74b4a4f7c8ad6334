const JANELA_MS = 2000;

/** Frame timings over a window of two seconds, for the diagnostic log. */
export interface Medidor {
  desde: number;
  quadros: number;
  trabalho: number;
}

export const criarMedidor = (): Medidor => ({ desde: 0, quadros: 0, trabalho: 0 });

/** Counts a frame that took `trabalho` ms. When that fills the window, sums it up and starts anew. */
export function medir(medidor: Medidor, agora: number, trabalho: number): string | null {
  if (medidor.quadros++ === 0) medidor.desde = agora;
  medidor.trabalho += trabalho;
  const decorrido = agora - medidor.desde;
  if (decorrido < JANELA_MS) return null;

  const intervalo = decorrido / (medidor.quadros - 1);
  const medio = medidor.trabalho / medidor.quadros;
  Object.assign(medidor, criarMedidor());
  return `${Math.round(1000 / intervalo)} fps · ${medio.toFixed(1)} ms por quadro · ${intervalo.toFixed(1)} ms entre quadros`;
}
