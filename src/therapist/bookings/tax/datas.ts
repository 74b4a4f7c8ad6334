import { bcp47 } from '@/rules/locales';
import { comMaiuscula } from '@/rules/text/comMaiuscula';
import { formatYmd } from '@/rules/time/formats';

export const ymdPorExtenso = (ymd: string, locale: string) => formatYmd(ymd, locale, { year: 'numeric' });

export const dataComDiaDaSemana = (ymd: string, locale: string) =>
  formatYmd(ymd, locale, { weekday: 'long', year: 'numeric' });

/** "Dezembro de 2026", for a YYYY-MM. */
export const mesEAno = (mes: string, locale: string) =>
  comMaiuscula(formatYmd(`${mes}-01`, locale, { day: undefined, year: 'numeric' }), bcp47(locale));

/** Gathers neighbours that share a key, keeping the order. */
export function agruparSeguidos<T>(items: readonly T[], chaveDe: (item: T) => string) {
  const grupos: { chave: string; items: T[] }[] = [];
  for (const item of items) {
    const chave = chaveDe(item);
    const ultimo = grupos.at(-1);
    if (ultimo?.chave === chave) ultimo.items.push(item);
    else grupos.push({ chave, items: [item] });
  }
  return grupos;
}
