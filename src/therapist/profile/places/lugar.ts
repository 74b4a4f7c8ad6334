import { MAX_ZONA } from '@/rules/therapist/perfil';

/** A place found by the search. It goes back to the server as it came, with any further fields. */
export type Lugar = { nome: string; contexto?: string; nomeNorm: string; osmId?: string | number };

export type LugaresReply = { lugares?: Lugar[] };

const MIN_CONSULTA = 2;

const inicioDoUltimo = (zona: string) => Math.max(zona.lastIndexOf(','), zona.lastIndexOf(';')) + 1;

/** The locality being typed, once it is long enough to search for. */
export function consultaDe(zona: string): string | null {
  const consulta = zona.slice(inicioDoUltimo(zona)).trim();
  return consulta.length >= MIN_CONSULTA ? consulta : null;
}

/** The zone with its last locality replaced by `nome`. */
export function completarCom(zona: string, nome: string): string {
  const anteriores = zona.slice(0, inicioDoUltimo(zona));
  return (anteriores ? `${anteriores} ${nome}` : nome).slice(0, MAX_ZONA);
}
