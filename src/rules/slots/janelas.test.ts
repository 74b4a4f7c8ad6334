import type { AvailabilityWindow } from '@/rules/records/availability';
import { nextWindow, offersFor, overlaps, type Side, splitWindow, stepWindow } from './janelas';

const window = (text: string): AvailabilityWindow => ({ start: text.slice(0, 5), end: text.slice(6) });
const windows = (text: string) => text.split(' ').map(window);

test.each<[string, Side, number, string]>([
  ['09:15-18:00', 'start', 30, '09:45-18:00'],
  ['17:30-18:00', 'start', 30, '18:00-18:30'],
  ['09:00-09:30', 'end', -30, '08:30-09:00'],
  ['23:00-23:30', 'start', 30, '23:00-23:30'],
  ['22:00-23:30', 'end', 30, '22:00-23:30'],
  ['00:00-00:30', 'end', -30, '00:00-00:30'],
  ['00:00-02:00', 'start', -30, '00:00-02:00'],
])('%s with its %s moved by %d is %s', (before, side, delta, after) => {
  expect(stepWindow(window(before), side, delta)).toEqual(window(after));
});

test.each([
  ['09:00-18:00', '09:00-13:00 14:00-18:00'],
  ['09:00-17:00', '09:00-13:00 14:00-17:00'],
  ['09:30-12:30', '09:30-10:30 11:30-12:30'],
  ['09:00-11:30', null],
])('%s splits into %s', (whole, parts) => {
  expect(splitWindow(window(whole))).toEqual(parts && windows(parts));
});

test.each([
  ['14:00-18:00 09:00-12:00', '19:00-22:00'],
  ['09:00-21:30', '22:30-23:30'],
  ['09:00-22:00', null],
])('after %s comes %s', (day, added) => {
  expect(nextWindow(windows(day))).toEqual(added && window(added));
});

test('a day of four windows takes no more', () => {
  expect(offersFor(windows('06:00-07:00 08:00-09:00 10:00-11:00 12:00-13:00'))).toEqual({
    split: null,
    added: null,
  });
});

test('touching is not overlapping', () => {
  expect(overlaps(windows('13:00-18:00 09:00-13:00'))).toBe(false);
});
