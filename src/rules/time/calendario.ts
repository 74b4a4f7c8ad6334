import { DAY_MS } from './units';

const pad = (value: number) => String(value).padStart(2, '0');

/** Minutes after midnight of HH:MM; seconds, if any, are ignored. */
export function toMinutes(clock: string): number {
  const [hours, minutes] = clock.split(':');
  return Number(hours) * 60 + Number(minutes);
}

/** HH:MM, not wrapped: 1440 is "24:00". */
export function minutesToTime(minutes: number): string {
  return `${pad(Math.floor(minutes / 60))}:${pad(minutes % 60)}`;
}

/** Monday is 0 and Sunday 6, as in the availability rows. */
export function weekdayUTC(date: Date): number {
  return (date.getUTCDay() + 6) % 7;
}

/** The weekday of YYYY-MM-DD, Monday 0. */
export function diaDaSemana(ymd: string): number {
  return weekdayUTC(new Date(`${ymd}T12:00:00Z`));
}

/** YYYY-MM-DD on the device's own calendar. For sessions use `ymdDaSessao` and `hojeYmd`. */
export function ymdLocal(date: Date): string {
  return `${date.getFullYear()}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`;
}

/** The YYYY-MM-DD so many days later, or earlier when negative. */
export function somarDias(ymd: string, dias: number): string {
  return new Date(Date.parse(ymd) + dias * DAY_MS).toISOString().slice(0, 10);
}

/** Whole days from one YYYY-MM-DD to another. */
export function diasEntre(de: string, ate: string): number {
  return Math.round((Date.parse(ate) - Date.parse(de)) / DAY_MS);
}

/** The catalogues' keys for the days of the week, in the order of `diaDaSemana`. */
export const CHAVES_DOS_DIAS = ['seg', 'ter', 'qua', 'qui', 'sex', 'sab', 'dom'] as const;
