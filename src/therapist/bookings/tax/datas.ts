import { comMaiuscula } from '@/rules/comMaiuscula';
import { bcp47 } from '@/rules/locales';

/** Formats a YYYY-MM-DD at noon UTC, so that the day is the same on every device. */
function formatar(ymd: string, locale: string, options: Intl.DateTimeFormatOptions): string {
  return new Date(`${ymd}T12:00:00Z`).toLocaleDateString(bcp47(locale), {
    month: 'long',
    timeZone: 'UTC',
    ...options,
  });
}

export const diaEMes = (ymd: string, locale: string) => formatar(ymd, locale, { day: 'numeric' });

export const dataPorExtenso = (ymd: string, locale: string) =>
  formatar(ymd, locale, { day: 'numeric', year: 'numeric' });

export const dataComDiaDaSemana = (ymd: string, locale: string) =>
  formatar(ymd, locale, { weekday: 'long', day: 'numeric', year: 'numeric' });

/** "Dezembro de 2026", for a YYYY-MM. */
export const mesEAno = (mes: string, locale: string) =>
  comMaiuscula(formatar(`${mes}-01`, locale, { year: 'numeric' }), bcp47(locale));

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
