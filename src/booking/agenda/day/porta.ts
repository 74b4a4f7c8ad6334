/*
 * Derives a door's look and its spoken label from the same DiaDaPorta, without keeping state.
 * `aspetoDaPorta` settles the fading first, because `moldura` needs it to pick the frame.
 */
import type { Translator } from '@/core/i18n/translator';
import type { CelulaDoMes } from '../mes';

export type RotuloDoDia = (dia: number, quantas: number) => string;

/** `precisa` counts the day's items that wait for the user. */
export type DiaDaPorta = { celula: CelulaDoMes; fechado: boolean; precisa: number };

const PONTOS_MAX = 3;

function moldura({ celula: { hoje, livre, passado }, fechado }: DiaDaPorta, esbatida: boolean) {
  // The first match wins, so today keeps its frame even when closed, and a day with items shows as
  // counted before it shows as closed.
  if (hoje) return 'hoje';
  if (livre) return esbatida ? 'contadaEsbatida' : 'contada';
  if (fechado && !passado) return 'fechada';
  return esbatida ? 'nenhuma' : 'simples';
}

export function aspetoDaPorta(dia: DiaDaPorta) {
  // A past day with `precisa` 2 is not faded, and `horas` 5 still gives 3 dots.
  const esbatida = dia.celula.passado && dia.precisa === 0;
  return {
    esbatida,
    moldura: moldura(dia, esbatida),
    pontos: Math.min(dia.celula.horas, PONTOS_MAX),
    bronze: Math.min(dia.precisa, PONTOS_MAX),
  } as const;
}

/** What a screen reader says of a door. */
export function falaDaPorta(
  { celula: { dia, horas, livre, passado }, fechado, precisa }: DiaDaPorta,
  t: Translator<'agenda'>,
  rotuloDoDia?: RotuloDoDia,
): string {
  const partes = [
    rotuloDoDia?.(dia, horas) ?? (livre ? t('diaCom', { dia, quantas: horas }) : t('diaVazio', { dia })),
  ];
  if (precisa > 0) partes.push(t('estadoPrecisaDeTi', { count: precisa }));
  // Past wins over closed, as in `moldura`.
  if (passado) partes.push(t('estadoPassado'));
  else if (fechado) partes.push(t('estadoFechado'));
  return partes.join(', ');
}
