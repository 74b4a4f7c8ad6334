import { ymdLocal } from '@/rules/time/calendario';
import { formatYmd } from '../time/formats';
import { type EarningRow, isEarning } from './earnings';

/** Last year's tax return is due by the end of June. */
const JUNE = 5;

/** The years to offer, newest first; the current one is always among them. */
export function earningYears(
  rows: readonly Pick<EarningRow, 'status' | 'payment_status' | 'starts_at'>[],
  now = new Date(),
): number[] {
  const years = rows.filter(isEarning).map((row) => new Date(row.starts_at).getUTCFullYear());
  return [...new Set([now.getFullYear(), ...years])].sort((a, b) => b - a);
}

export function defaultEarningYear(years: readonly number[], now = new Date()): number {
  const year = now.getFullYear();
  return now.getMonth() <= JUNE && years.includes(year - 1) ? year - 1 : year;
}

/** The year to show for the route parameter `ano`. */
export function chosenEarningYear(
  param: string | string[] | undefined,
  years: readonly number[],
  now = new Date(),
): number {
  const asked = Number(Array.isArray(param) ? param[0] : param);
  return years.includes(asked) ? asked : defaultEarningYear(years, now);
}

/** The days that a year's figures cover, YYYY-MM-DD: the current year ends today. */
export function earningPeriod(year: number, now = new Date()): { from: string; to: string } {
  return { from: `${year}-01-01`, to: year === now.getFullYear() ? ymdLocal(now) : `${year}-12-31` };
}

export function formatEarningPeriod(year: number, locale: string, now = new Date()): string {
  const { from, to } = earningPeriod(year, now);
  return `${formatYmd(from, locale)} – ${formatYmd(to, locale, { year: 'numeric' })}`;
}
