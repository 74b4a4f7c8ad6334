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
