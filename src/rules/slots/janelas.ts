import { clamp } from '@/rules/clamp';
import { compareText } from '@/rules/intl';
import type { AvailabilityWindow } from '@/rules/records/availability';
import { minutesToTime, toMinutes } from '@/rules/time/calendario';

// Times are zero-padded HH:MM, so their order as text is their order in the day. Lengths are minutes.

/** @public */
export const DEFAULT_START = '09:00';
/** @public */
export const DEFAULT_END = '18:00';
/** One press of a stepper, and the shortest window that the steppers leave. */
export const STEP = 30;
export const MAX_PER_DAY = 4;

const HOUR = 60;
const LATEST = 23 * HOUR + 30;
const PAUSE = HOUR;
const SHORTEST = HOUR;
const LONGEST_ADDED = 3 * HOUR;

export type Side = keyof AvailabilityWindow;

const between = (start: number, end: number) => ({ start: minutesToTime(start), end: minutesToTime(end) });

export function defaultWindow(): AvailabilityWindow {
  return { start: DEFAULT_START, end: DEFAULT_END };
}

export function byStart(windows: readonly AvailabilityWindow[]): AvailabilityWindow[] {
  return [...windows].sort((a, b) => compareText(a.start, b.start));
}

/** Windows that only touch do not overlap. */
export function overlaps(windows: readonly AvailabilityWindow[]): boolean {
  return byStart(windows).some(({ start }, index, sorted) => start < (sorted[index - 1]?.end ?? ''));
}

/** Moves one side. When it reaches the other, it takes that one along. */
export function stepWindow(window: AvailabilityWindow, side: Side, delta: number): AvailabilityWindow {
  const moved = toMinutes(window[side]) + delta;
  if (side === 'start') {
    const start = clamp(moved, 0, LATEST - STEP);
    return between(start, Math.max(toMinutes(window.end), start + STEP));
  }
  const end = clamp(moved, STEP, LATEST);
  return between(Math.min(toMinutes(window.start), end - STEP), end);
}

/** The window to add after a pause, or null when the day has no room left. */
export function nextWindow(windows: readonly AvailabilityWindow[]): AvailabilityWindow | null {
  if (windows.length === 0) return defaultWindow();
  const start = Math.max(...windows.map(({ end }) => toMinutes(end))) + PAUSE;
  const end = Math.min(start + LONGEST_ADDED, LATEST);
  return end - start < SHORTEST ? null : between(start, end);
}

/** Two windows around a pause near the middle, on the hour when that fits. */
export function splitWindow(window: AvailabilityWindow): [AvailabilityWindow, AvailabilityWindow] | null {
  const start = toMinutes(window.start);
  const end = toMinutes(window.end);
  const middle = (start + end - PAUSE) / 2;
  const cut = [HOUR, STEP]
    .map((grid) => Math.round(middle / grid) * grid)
    .find((candidate) => candidate - start >= SHORTEST && end - (candidate + PAUSE) >= SHORTEST);
  return cut === undefined ? null : [between(start, cut), between(cut + PAUSE, end)];
}

/** What a day with these windows can become: split in two, or longer by one window. */
export function offersFor(windows: readonly AvailabilityWindow[]) {
  const [first] = windows;
  return {
    split: first && windows.length === 1 ? splitWindow(first) : null,
    added: windows.length < MAX_PER_DAY ? nextWindow(windows) : null,
  };
}
