import { diaDaMissao } from '@/rules/pass/missoes';
import { agoraDeRelogioMs } from '@/rules/time/relogio';
import { DAY_MS, MINUTE_MS } from '@/rules/time/units';

const DAY_MINUTES = 24 * 60;
const iso = (ms: number) => new Date(ms).toISOString();

// Real instants, for `created_at` and the like.
export const minutesFromNow = (minutes: number) => iso(Date.now() + minutes * MINUTE_MS);
export const minutesAgo = (minutes: number) => minutesFromNow(-minutes);
export const hoursAgo = (hours: number) => minutesAgo(hours * 60);
export const daysAgo = (days: number) => minutesAgo(days * DAY_MINUTES);

// The Lisbon wall clock written as UTC, for `starts_at`.
export const sessionInMinutes = (minutes: number) => iso(agoraDeRelogioMs() + minutes * MINUTE_MS);

/** Lisbon's date so many days from today (negative for the past), as YYYY-MM-DD. */
export const lisbonDay = (days: number) => sessionInMinutes(days * DAY_MINUTES).slice(0, 10);

/** The same for the check-in, whose day turns in the small hours. */
export const checkinDay = (days: number) => diaDaMissao(agoraDeRelogioMs() + days * DAY_MS);

/** A session at HH:MM on that day. */
export const sessionAt = (days: number, time: string) => `${lisbonDay(days)}T${time}:00.000Z`;
