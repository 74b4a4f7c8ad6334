/*
 * Checks what numbers and dates look like in several languages, and how often a formatter is
 * built. Spies on `Intl` count the builds or imitate a device with another zone, rounding or
 * digits. The caches in `./intl` outlast a test, so a tag and options that an earlier test has
 * used may be answered from there, past the spy.
 */
import { formatDate, formatNumber } from './intl';
import { bcp47 } from './locales';
import { formatEurRedondo } from './money/eur';
import { formatNota } from './therapist/nota';
import { formatReviewDate } from './time/formats';

/**
 * Taken before the spies: one that called `Intl.NumberFormat` would call itself without end.
 */
const { DateTimeFormat, NumberFormat } = Intl;
const NOON = '2026-07-14T12:00:00Z';

afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('a formatter is built once for each language and options', () => {
  const numbers = jest.spyOn(Intl, 'NumberFormat').mockImplementation((...args) => new NumberFormat(...args));
  expect([formatNumber(1.5, 'de'), formatNumber(2.5, 'de'), formatNumber(2.5, 'ja')]).toEqual([
    '1,5',
    '2,5',
    '2.5',
  ]);
  expect(numbers).toHaveBeenCalledTimes(2);
});

// Fake timers hold the clock still, so the second call falls in the same second and does not ask
// for the zone. A second later it is asked, the cached formatter is dropped, and 12:00Z turns from
// 13 in Lisbon to 21 in Tokyo.
test("dates follow a change of the device's time zone, and build nothing in between", () => {
  jest.useFakeTimers();
  let deviceZone = 'Europe/Lisbon';
  const dates = jest
    .spyOn(Intl, 'DateTimeFormat')
    .mockImplementation((tag, options) => new DateTimeFormat(tag, { timeZone: deviceZone, ...options }));
  const hour = () => formatDate(NOON, 'en-GB', { hour: '2-digit' });

  expect(hour()).toBe('13');
  dates.mockClear();
  hour();
  expect(dates).not.toHaveBeenCalled();

  deviceZone = 'Asia/Tokyo';
  jest.advanceTimersByTime(1_000);
  expect(hour()).toBe('21');
});

// `~` stands for a no-break space. A line may still end after the weekday, or after a Chinese
// date.
test.each([
  ['pt', 'segunda, 28/12,~12:00', '28/12,~12:00'],
  ['en-US', 'Mon, Dec~28,~12:00~PM', 'Dec~28,~12:00~PM'],
  ['da', 'man. 28.~dec.,~12.00', '28.~dec.,~12.00'],
  ['zh', '12月28日周一 12:00', '12月28日 12:00'],
])('in %s a line ends nowhere between a day and its hour', (locale, withWeekday, without) => {
  const shown = ([{ weekday: 'short' }, {}] as const).map((weekday) =>
    formatDate('2026-12-28T12:00:00Z', bcp47(locale), {
      ...weekday,
      day: '2-digit',
      month: 'short',
      hour: '2-digit',
      minute: '2-digit',
      timeZone: 'UTC',
    }),
  );
  expect(shown.map((text) => text.replaceAll('\u00a0', '~'))).toEqual([withWeekday, without]);
});

test('an unreadable date does not throw', () => {
  expect(formatDate('soon', 'pt-PT', { day: 'numeric' })).toBe('Invalid Date');
});

// Half to even alone would give 4.2 for 4.25 and 42 for 42.5, so values must be rounded before
// they reach the formatter. -0.4 must also lose its sign.
test("a half rounds up on Apple's formatter too, and where binary arithmetic leaves it short", () => {
  jest
    .spyOn(Intl, 'NumberFormat')
    .mockImplementation((tag, options) => new NumberFormat(tag, { ...options, roundingMode: 'halfEven' }));
  const notas = [4.25, 3.55, (3.55 * 3) / 3, 4.249].map((nota) => formatNota(nota, 'pt'));
  expect(notas).toEqual(['4,3', '3,6', '3,6', '4,2']);
  expect([42.5, -42.5, -0.4].map((euros) => formatEurRedondo(euros, 'en'))).toEqual(['€43', '-€43', '€0']);
});

// The spies ignore the tag they are given and format for Egypt, whose digits must come out
// replaced.
test('Arabic is written with 0 to 9, though the phone has digits of its own', () => {
  jest.spyOn(Intl, 'NumberFormat').mockImplementation((_, options) => new NumberFormat('ar-EG', options));
  jest.spyOn(Intl, 'DateTimeFormat').mockImplementation((_, options) => new DateTimeFormat('ar-EG', options));

  expect(formatNumber(1234.56, 'ar')).toBe('1,234.56');
  expect(formatDate(NOON, 'ar', { day: 'numeric', month: 'numeric', timeZone: 'UTC' })).toMatch(/14.*7/);
});

test.each(['ja', 'zh'])('in %s no day is padded', (tag) => {
  expect(formatReviewDate('2026-09-02T12:00:00Z', tag)).toBe('2026年9月2日');
});
