/*
 * Tries the last instant of a watch and its end, and the rounding of minutes.
 */
import { estadoDaSentinela, minutosQueFaltam, minutosQuePassaram } from './timing';

const SINCE = '2026-07-14T12:00:00Z';
const ateMs = Date.parse('2026-07-14T15:00:00Z');

// Noon plus three hours is `ateMs`, at which the watch has already expired. Without a start,
// `Date.parse('')` is NaN, no comparison with it holds, and the result is `expirou`.
test.each([
  [true, SINCE, ateMs - 1, { estado: 'ligada', ateMs }],
  [true, SINCE, ateMs, { estado: 'expirou' }],
  [true, null, 0, { estado: 'expirou' }],
  [false, SINCE, ateMs - 1, { estado: 'desligada' }],
])('a watch (on: %p, since %p) at %p is %j', (on, since, nowMs, estado) => {
  expect(estadoDaSentinela(on, since, nowMs)).toEqual(estado);
});

test('minutes left round up, minutes passed round down, and neither goes below zero', () => {
  expect([61_000, 60_000, -90_000].map((endMs) => minutosQueFaltam(endMs, 0))).toEqual([2, 1, 0]);
  expect([119_000, -1].map((nowMs) => minutosQuePassaram(0, nowMs))).toEqual([1, 0]);
});
