import { minutesToTime } from '@/rules/time/calendario';
import { diaComAno, diaEMes } from '@/rules/time/emPortugues';
import { DAY_MS } from '@/rules/time/units';

const inicioDoDia = (instante: string | number) => new Date(instante).setHours(0, 0, 0, 0);

/** Days of the device's calendar. The rounding absorbs the short and long days of a clock change. */
export const diasDeCalendario = (instante: string, agora: number) =>
  Math.round((inicioDoDia(agora) - inicioDoDia(instante)) / DAY_MS);

/** With the year only when it is not the current one. */
export const diaRecente = (instante: string, agora: number) =>
  new Date(instante).getFullYear() === new Date(agora).getFullYear()
    ? diaEMes(instante)
    : diaComAno(instante);

export function hora(instante: string) {
  const data = new Date(instante);
  return minutesToTime(data.getHours() * 60 + data.getMinutes());
}

/** "05/03" from YYYY-MM-DD. */
export const diaBarraMes = (ymd: string) => `${ymd.slice(8, 10)}/${ymd.slice(5, 7)}`;

/** For sample data. */
export const haDias = (dias: number) => new Date(Date.now() - dias * DAY_MS).toISOString();
