/*
 * Turns month indices and day strings into titles and weekday names for a locale. The formatting
 * is done in UTC, so the device's time zone cannot move a date into a neighbouring day or month.
 */
import { formatDate } from '@/rules/intl';
import { comMaiuscula } from '@/rules/text/comMaiuscula';
import { DAY_MS } from '@/rules/time/units';
import { mesDoIndice } from './mes';

/**
 * 1 January 2024 was a Monday, so adding 0 to 6 days gives the week in order.
 */
const UMA_SEGUNDA_MS = Date.UTC(2024, 0, 1, 12);
const NOME_CURTO_MAX = 5;

export function tituloDoMes(indice: number, locale: string): string {
  const { ano, mes } = mesDoIndice(indice);
  return comMaiuscula(
    formatDate(Date.UTC(ano, mes), locale, { month: 'long', year: 'numeric', timeZone: 'UTC' }),
  );
}

/** "sábado, 26 de dezembro", whose day and month stay on one line. */
export function tituloDoDia(ymd: string, locale: string): string {
  const dia = { day: 'numeric', month: 'long', timeZone: 'UTC' } as const;
  // The day and month are formatted alone to find them inside the full text. If a locale writes
  // them differently there, nothing matches and the text keeps its ordinary spaces.
  const inteiro = formatDate(ymd, locale, dia);
  return formatDate(ymd, locale, { weekday: 'long', ...dia }).replace(
    inteiro,
    inteiro.replace(/ /g, '\u00a0'),
  );
}

function semana(locale: string, weekday: 'short' | 'narrow'): string[] {
  return Array.from({ length: 7 }, (_, dia) =>
    formatDate(UMA_SEGUNDA_MS + dia * DAY_MS, locale, { weekday, timeZone: 'UTC' })
      .replace(/\.$/, '')
      .toUpperCase(),
  );
}

/** Monday to Sunday, short enough for a column of doors. */
export function nomesDosDias(locale: string): string[] {
  const curtos = semana(locale, 'short');
  // One name over the limit switches the whole week to narrow names, so the two styles never mix.
  return curtos.some((nome) => nome.length > NOME_CURTO_MAX) ? semana(locale, 'narrow') : curtos;
}
