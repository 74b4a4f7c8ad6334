import {
  duracaoNaFrase,
  formatDuration,
  formatMessageTime,
  formatWhen,
  horaDaSessao,
  monthName,
} from './formats';
import { agoraDeRelogioIso, hojeYmd, ymdDaSessao } from './relogio';

test('these tests run on a device that is neither in Lisbon nor on UTC', () => {
  expect(new Date('2026-01-14T12:00:00Z').getHours()).not.toBe(12);
});

test.each([
  ['2026-03-29T00:59:59.999Z', '2026-03-29T00:59:59.999Z'],
  ['2026-03-29T01:00:00.000Z', '2026-03-29T02:00:00.000Z'],
  ['2026-10-25T00:59:59.999Z', '2026-10-25T01:59:59.999Z'],
  ['2026-10-25T01:00:00.000Z', '2026-10-25T01:00:00.000Z'],
  // Years in which the last Sunday is the 31st itself.
  ['2024-03-30T12:00:00.000Z', '2024-03-30T12:00:00.000Z'],
  ['2027-10-31T00:59:59.999Z', '2027-10-31T01:59:59.999Z'],
  ['2027-10-31T01:00:00.000Z', '2027-10-31T01:00:00.000Z'],
])('at %s the Lisbon clock reads %s', (instant, clock) => {
  expect(agoraDeRelogioIso(new Date(instant))).toBe(clock);
});

test('in summer the Lisbon day turns an hour before the UTC one', () => {
  expect(hojeYmd(Date.parse('2026-07-14T23:30:00Z'))).toBe('2026-07-15');
});

test('a session shows its stored day and hour, whatever the zone of the device', () => {
  const startsAt = '2026-07-14T00:30:00+00:00';
  expect(ymdDaSessao(startsAt)).toBe('2026-07-14');
  expect(horaDaSessao(startsAt, 'pt-PT')).toBe('00:30');
  expect(formatWhen(startsAt, 'en')).toMatch(/^Tue,? 14 Jul,? 00:30$/);
  expect(monthName(0, 'pt')).toBe('janeiro');
});

test('a message shows the Lisbon time of its instant', () => {
  expect(formatMessageTime('2026-07-14T09:00:00Z', 'en')).toContain('10:00');
  expect(formatMessageTime('2026-01-14T09:00:00Z', 'en')).toContain('09:00');
});

test('durations drop the part that is zero', () => {
  expect([0, 45, 60, 90].map(formatDuration)).toEqual(['0 min', '45 min', '1 h', '1 h 30']);
  expect(['pt', 'ar'].map((locale) => duracaoNaFrase(90, locale))).toEqual(['1 h 30', '\u200e1 h 30']);
});
