import type {
  AvailabilitySaveRequest,
  AvailabilityWeek,
  AvailabilityWindow,
  DaySlot,
  JanelaSemanal,
} from '@/rules/records/availability';
import { janelasPorDia } from '@/rules/slots/horario';
import { byStart, defaultWindow, overlaps } from '@/rules/slots/janelas';

/** The index is the stored weekday. */
export const DAY_KEYS = ['mon', 'tue', 'wed', 'thu', 'fri', 'sat', 'sun'] as const;

const isWeekday = (day: number) => day < 5;
const defaultDay = (): DaySlot => ({ enabled: true, windows: [defaultWindow()] });
const disabled = (slot: DaySlot): DaySlot => ({ ...slot, enabled: false });

/** A day without rows holds the default window, ready for when it is enabled. */
export function weekOf(rows: readonly JanelaSemanal[]): AvailabilityWeek {
  const porDia = janelasPorDia(rows);
  return DAY_KEYS.map((_, day) => {
    const windows = porDia.get(day);
    return windows ? { enabled: true, windows } : disabled(defaultDay());
  });
}

function windowsKey(windows: readonly AvailabilityWindow[]): string {
  return byStart(windows)
    .map(({ start, end }) => `${start}-${end}`)
    .join(',');
}

/** Equal for two days exactly when they mean the same availability. */
export function dayKey({ enabled, windows }: DaySlot): string {
  return enabled ? windowsKey(windows) : '-';
}

export function weekKey(week: AvailabilityWeek): string {
  return week.map(dayKey).join('|');
}

export function hasActiveDay(week: AvailabilityWeek): boolean {
  return week.some(({ enabled }) => enabled);
}

export function hasOverlap(week: AvailabilityWeek): boolean {
  return week.some(({ enabled, windows }) => enabled && overlaps(windows));
}

export function presetWeekdays(week: AvailabilityWeek): AvailabilityWeek {
  return week.map((slot, day) => (isWeekday(day) ? defaultDay() : disabled(slot)));
}

export function presetEveryDay(week: AvailabilityWeek): AvailabilityWeek {
  return week.map(defaultDay);
}

export function clearAll(week: AvailabilityWeek): AvailabilityWeek {
  return week.map(disabled);
}

export function copyToWeekdays(week: AvailabilityWeek, source: number): AvailabilityWeek {
  const windows = week[source]?.windows ?? [];
  return week.map((slot, day) =>
    isWeekday(day) && day !== source
      ? { enabled: true, windows: windows.map((window) => ({ ...window })) }
      : slot,
  );
}

export function copyChangesSomething(week: AvailabilityWeek, source: number): boolean {
  return weekKey(copyToWeekdays(week, source)) !== weekKey(week);
}

export function windowsToSave(week: AvailabilityWeek): AvailabilitySaveRequest['windows'] {
  return week.flatMap(({ enabled, windows }, weekday) =>
    enabled ? byStart(windows).map((window) => ({ weekday, ...window })) : [],
  );
}
