import { formatDate } from '@/rules/intl';
import { bcp47, isRtlLocale } from '@/rules/locales';
import { type HoraDeRelogio, hojeYmd } from './relogio';

const DAY_AND_MONTH = { day: '2-digit', month: 'short' } as const;
/** Formatting in UTC shows the Lisbon clock on any device. */
const SESSION_DAY = { weekday: 'short', day: 'numeric', month: 'short', timeZone: 'UTC' } as const;
const TIME = { hour: '2-digit', minute: '2-digit' } as const;
const LEFT_TO_RIGHT_MARK = '\u200e';

/** A session's start as people are told it: one that is for `agora`, or never came to be, has only a day (YYYY-MM-DD). */
export type Inicio = { hora: HoraDeRelogio; agora: boolean };

const temHora = (hora: HoraDeRelogio) => hora.includes('T');

/** A session's date and time, and its year if that is not the one at `nowMs`. `palavra` is "now" in that language. */
const comODia =
  (day: '2-digit' | 'numeric') =>
  ({ hora, agora }: Inicio, locale: string, palavra: string, nowMs: number): string => {
    const year = hora.startsWith(hojeYmd(nowMs).slice(0, 4)) ? undefined : 'numeric';
    const formato = { ...SESSION_DAY, day, year, ...(temHora(hora) && TIME) } as const;
    const quando = formatDate(hora, bcp47(locale), formato);
    return agora ? `${quando} · ${palavra}` : quando;
  };

export const formatWhen = comODia('2-digit');
/** On cards. */
export const diaEHora = comODia('numeric');

/** Empty without an hour to tell. */
export function horaDaSessao({ hora, agora }: Inicio, locale: string, palavra: string): string {
  if (agora) return palavra;
  return temHora(hora) ? formatDate(hora, bcp47(locale), { ...TIME, timeZone: 'UTC' }) : '';
}

/** The day of a session, as on its cards. */
export function diaCurto(hora: HoraDeRelogio, locale: string): string {
  return formatDate(hora, bcp47(locale), SESSION_DAY);
}

/** A real instant, in Lisbon time. */
export function formatMessageTime(iso: string, locale: string): string {
  return formatDate(iso, bcp47(locale), {
    ...DAY_AND_MONTH,
    ...TIME,
    timeZone: 'Europe/Lisbon',
  });
}

/** A real instant, in the device's time zone. */
export function formatReviewDate(iso: string, locale: string): string {
  return formatDate(iso, bcp47(locale), { ...DAY_AND_MONTH, year: 'numeric' });
}

/** January is 0. */
export function monthName(month: number, locale: string): string {
  return formatDate(Date.UTC(2000, month, 15), bcp47(locale), {
    month: 'long',
    timeZone: 'UTC',
  });
}

/** "45 min", "1 h" or "1 h 30", in every language. */
export function formatDuration(minutes: number): string {
  const hours = Math.floor(minutes / 60);
  const rest = minutes % 60;
  if (hours === 0) return `${rest} min`;
  return rest === 0 ? `${hours} h` : `${hours} h ${rest}`;
}

/** A duration to follow other words. After Arabic ones, "1 h 30" would show as "h 30 1" without the mark. */
export function duracaoNaFrase(minutes: number, locale: string): string {
  return (isRtlLocale(locale) ? LEFT_TO_RIGHT_MARK : '') + formatDuration(minutes);
}

/** The hour and minute of a real instant, in the device's time zone unless another is given. */
export function horaLocal(instant: string | number, locale: string, timeZone?: string): string {
  return formatDate(instant, bcp47(locale), { ...TIME, timeZone });
}

/** A YYYY-MM-DD, the same on every device: its day and the month's name, unless `options` say otherwise. */
export function formatYmd(ymd: string, locale: string, options?: Intl.DateTimeFormatOptions): string {
  return formatDate(`${ymd}T12:00:00Z`, bcp47(locale), {
    day: 'numeric',
    month: 'long',
    timeZone: 'UTC',
    ...options,
  });
}
