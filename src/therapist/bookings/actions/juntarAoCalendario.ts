import { logFault } from '@/core/failures';
import { createCalendarEvent, listEventCalendars, requestCalendarAccess } from '@/platform/calendar';
import { MINUTE_MS } from '@/rules/time/units';

export type PedidoDoCalendario = {
  titulo: string;
  /** A real instant: pass a `starts_at` through `instanteReal` first. */
  inicio: Date;
  duracaoMin: number;
  local?: string;
  notas?: string;
};

export type ResultadoDoCalendario = 'ok' | 'sem-permissao' | 'erro';

const LEMBRETE_MIN = 60;

async function calendarioDeEscrita(): Promise<string | null> {
  const editaveis = (await listEventCalendars()).filter((calendario) => calendario.allowsModifications);
  return (editaveis.find((calendario) => calendario.isPrimary) ?? editaveis[0])?.id ?? null;
}

/** Writes a new event on every call. Never rejects. */
export async function juntarAoCalendario(pedido: PedidoDoCalendario): Promise<ResultadoDoCalendario> {
  const { titulo, inicio, duracaoMin, local, notas } = pedido;
  try {
    if (!(await requestCalendarAccess())) return 'sem-permissao';
    const calendario = await calendarioDeEscrita();
    if (!calendario) return 'erro';

    await createCalendarEvent(calendario, {
      title: titulo,
      startDate: inicio,
      endDate: new Date(inicio.getTime() + duracaoMin * MINUTE_MS),
      alarms: [{ relativeOffset: -LEMBRETE_MIN }],
      ...(local && { location: local }),
      ...(notas && { notes: notas }),
    });
    return 'ok';
  } catch (error) {
    logFault('calendario', error);
    return 'erro';
  }
}
