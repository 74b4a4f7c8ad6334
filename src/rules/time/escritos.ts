const DIA = /^(\d{1,4})[-/.年](\d{1,2})[-/.月](\d{1,4})[日.]?$/;
const HORA = /^(\d{1,2})[:.,h時时点]?(?:(\d{2})[hm分]?)?(?:([ap])\.?m\.?)?$/i;

const semBrancos = (texto: string) => texto.replace(/\s/g, '');
const doisAlgarismos = (parte: string | number) => String(parte).padStart(2, '0');

/** A typed day as YYYY-MM-DD, its year first or last; null when it is in no such form. It may not exist. */
export function diaEscrito(texto: string, locale: string): string | null {
  const [, a = '', b = '', c = ''] = DIA.exec(semBrancos(texto)) ?? [];
  const [ano, mes, dia] = a.length === 4 ? [a, b, c] : locale === 'en-US' ? [c, a, b] : [c, b, a];
  // Japanese and Chinese put a short year first: there, 26/12/31 could be either.
  const anoCurto = ano.length === 2 && !/^(ja|zh)/.test(locale);
  if (dia.length > 2 || !(anoCurto || ano.length === 4)) return null;
  return [ano.padStart(4, '20'), doisAlgarismos(mes), doisAlgarismos(dia)].join('-');
}

/** A day that does not exist is either unreadable or rolls over into the next month. */
export const existeODia = (ymd: string) => new Date(`${ymd}T00:00:00Z`).getUTCDate() === Number(ymd.slice(8));

/** A typed time as HH:MM, such as "9:30", "9h" or "9.30 pm"; null for what is no time of the day. */
export function horaEscrita(texto: string): string | null {
  const [, horas, minutos = '00', metade] = HORA.exec(semBrancos(texto)) ?? [];
  const hora = metade ? (Number(horas) % 12) + (/p/i.test(metade) ? 12 : 0) : Number(horas);
  return hora < 24 && Number(minutos) < 60 ? `${doisAlgarismos(hora)}:${minutos}` : null;
}
