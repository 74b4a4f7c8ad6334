import { minutesToTime } from '@/rules/time/calendario';
import { DAY_MS } from '@/rules/time/units';

const MESES =
  'janeiro fevereiro março abril maio junho julho agosto setembro outubro novembro dezembro'.split(' ');

const inicioDoDia = (instante: string | number) => new Date(instante).setHours(0, 0, 0, 0);

/** Days of the device's calendar. The rounding absorbs the short and long days of a clock change. */
export const diasDeCalendario = (instante: string, agora: number) =>
  Math.round((inicioDoDia(agora) - inicioDoDia(instante)) / DAY_MS);

/** "5 mar". */
export function diaEMes(instante: string, espaco = ' ') {
  const data = new Date(instante);
  return `${data.getDate()}${espaco}${MESES[data.getMonth()]?.slice(0, 3)}`;
}

/** "5 mar 2026". */
export const diaComAno = (instante: string, espaco = ' ') =>
  `${diaEMes(instante, espaco)}${espaco}${new Date(instante).getFullYear()}`;

/** With the year only when it is not the current one. */
export const diaRecente = (instante: string, agora: number) =>
  new Date(instante).getFullYear() === new Date(agora).getFullYear()
    ? diaEMes(instante)
    : diaComAno(instante);

/** "5 de março de 2026". */
export function diaPorExtenso(instante: string) {
  const data = new Date(instante);
  return `${data.getDate()} de ${MESES[data.getMonth()]} de ${data.getFullYear()}`;
}

export function hora(instante: string) {
  const data = new Date(instante);
  return minutesToTime(data.getHours() * 60 + data.getMinutes());
}

/** "05/03" from YYYY-MM-DD. */
export const diaBarraMes = (ymd: string) => `${ymd.slice(8, 10)}/${ymd.slice(5, 7)}`;

/** For sample data. */
export const haDias = (dias: number) => new Date(Date.now() - dias * DAY_MS).toISOString();
