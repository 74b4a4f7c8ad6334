import type { IntervaloOcupado, JanelaSemanal } from '@/rules/records/availability';
import { diaDaSemana, minutesToTime, toMinutes } from '@/rules/time/calendario';
import { agoraDeRelogioMs, fimDaSessaoMs, type HoraDeRelogio, tocaNaHoraSaltada } from '@/rules/time/relogio';
import { DAY_MS, MINUTE_MS } from '@/rules/time/units';

export const SLOT_STEP_MINUTES = 30;
/** Bookings are open today and this many days after it. */
export const BOOKING_HORIZON_DAYS = 30;
/** The session lengths that a therapist may offer, in minutes. */
export const DURATION_OPTIONS: readonly number[] = [30, 45, 60, 75, 90, 120];

/** The starts that fit in a window, on a grid anchored at the window's own start. */
export function slotTimesForWindow(start: string, end: string, durationMin: number): string[] {
  const last = toMinutes(end) - durationMin;
  const times: string[] = [];
  for (let minutes = toMinutes(start); minutes <= last; minutes += SLOT_STEP_MINUTES) {
    times.push(minutesToTime(minutes));
  }
  return times;
}

export function slotIso(day: string, clock: string): HoraDeRelogio {
  return `${day}T${clock}:00.000Z`;
}

/**
 * The free starts of a day (HH:MM, in order). `relogioMs` is the Lisbon clock, not the real time.
 * Sessions may touch: no gap is left around a busy interval.
 */
export function horasLivresNoDia(
  day: string,
  durationMin: number,
  windows: readonly JanelaSemanal[],
  busy: readonly IntervaloOcupado[],
  relogioMs = agoraDeRelogioMs(),
): string[] {
  const weekday = diaDaSemana(day);
  const starts = windows
    .filter((window) => window.weekday === weekday)
    .flatMap((window) => slotTimesForWindow(window.start_time, window.end_time, durationMin));
  if (starts.length === 0) return [];

  const taken = busy.map((slot) => ({ from: Date.parse(slot.starts_at), to: fimDaSessaoMs(slot) }));
  return [...new Set(starts)].sort().filter((clock) => {
    const from = Date.parse(slotIso(day, clock));
    const to = from + durationMin * MINUTE_MS;
    if (from <= relogioMs || tocaNaHoraSaltada(from, to)) return false;
    return !taken.some((slot) => from < slot.to && slot.from < to);
  });
}

/** True when the week's hours cover the whole session, on the grid or off it. Windows that touch are one. */
export function cabeNoHorario(
  day: string,
  clock: string,
  durationMin: number,
  windows: readonly JanelaSemanal[],
): boolean {
  const from = Date.parse(slotIso(day, clock));
  if (tocaNaHoraSaltada(from, from + durationMin * MINUTE_MS)) return false;

  const start = toMinutes(clock);
  const coveredUntil = windows
    .filter(({ weekday }) => weekday === diaDaSemana(day))
    .map((window) => ({ from: toMinutes(window.start_time), to: toMinutes(window.end_time) }))
    .sort((a, b) => a.from - b.from)
    .reduce((until, { from, to }) => (from <= until ? Math.max(until, to) : until), start);
  return coveredUntil >= start + durationMin;
}

/** Every bookable day (YYYY-MM-DD), today first. `relogioMs` is the Lisbon clock. */
export function diasDoHorizonte(relogioMs = agoraDeRelogioMs()): string[] {
  return Array.from({ length: BOOKING_HORIZON_DAYS + 1 }, (_, days) =>
    new Date(relogioMs + days * DAY_MS).toISOString().slice(0, 10),
  );
}
