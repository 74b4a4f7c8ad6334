// Real instants on the device's calendar, in Portuguese whatever the interface language.

const MESES =
  'janeiro fevereiro março abril maio junho julho agosto setembro outubro novembro dezembro'.split(' ');

/** "5 mar". */
export function diaEMes(instante: string, espaco = ' ') {
  const data = new Date(instante);
  return `${data.getDate()}${espaco}${MESES[data.getMonth()]?.slice(0, 3)}`;
}

/** "5 mar 2026". */
export const diaComAno = (instante: string, espaco = ' ') =>
  `${diaEMes(instante, espaco)}${espaco}${new Date(instante).getFullYear()}`;

/** "5 de março de 2026". */
export function diaPorExtenso(instante: string) {
  const data = new Date(instante);
  return `${data.getDate()} de ${MESES[data.getMonth()]} de ${data.getFullYear()}`;
}
