import { compareText } from '@/rules/intl';
import type { AvailabilityWindow } from '@/rules/records/availability';
import { diaDaSemana } from '@/rules/time/calendario';

/** Opening hours by weekday, Monday 0. */
export type JanelasPorDia = Map<number, AvailabilityWindow[]>;

type Row = { weekday: number | string; start_time: string; end_time: string };

export function janelasPorDia(rows: readonly Row[]): JanelasPorDia {
  const porDia: JanelasPorDia = new Map();
  for (const row of rows) {
    const weekday = Number(row.weekday);
    const janela = { start: row.start_time.slice(0, 5), end: row.end_time.slice(0, 5) };
    porDia.set(weekday, [...(porDia.get(weekday) ?? []), janela]);
  }
  for (const janelas of porDia.values()) janelas.sort((a, b) => compareText(a.start, b.start));
  return porDia;
}

export function diaFechado(ymd: string, porDia: JanelasPorDia): boolean {
  return !porDia.get(diaDaSemana(ymd))?.length;
}

/** "09:00–13:00 · 14:00–18:00", or "" on a closed day. */
export function horarioDe(ymd: string, porDia: JanelasPorDia): string {
  const janelas = porDia.get(diaDaSemana(ymd)) ?? [];
  return janelas.map(({ start, end }) => `${start}–${end}`).join(' · ');
}
