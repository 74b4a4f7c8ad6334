import { diaFechado, horarioDe, janelasPorDia } from './horario';
import { cabeNoHorario, diasDoHorizonte, horasLivresNoDia, slotTimesForWindow } from './horasLivres';

const MONDAY = '2026-07-13';
const monday = (start_time: string, end_time: string) => ({ weekday: 0, start_time, end_time });
const busy = (starts_at: string) => ({ starts_at, duration_min: 60 });

afterEach(() => jest.useRealTimers());

test.each([
  ['09:15:00', '11:00:00', 45, ['09:15', '09:45', '10:15']],
  ['09:00', '09:45', 60, []],
  ['manhã', '13:00', 60, []],
])('a window from %s to %s offers %p minutes at %j', (start, end, duration, times) => {
  expect(slotTimesForWindow(start, end, duration)).toEqual(times);
});

test("a day's own windows give each start once, in order", () => {
  const windows = [
    monday('10:00', '12:00'),
    monday('09:00', '11:00'),
    { ...monday('15:00', '18:00'), weekday: 1 },
  ];
  expect(horasLivresNoDia(MONDAY, 60, windows, [], 0)).toEqual(['09:00', '09:30', '10:00', '10:30', '11:00']);
});

test('a busy interval removes the starts that overlap it, not those that touch it', () => {
  const windows = [monday('00:00', '01:30'), monday('09:00', '12:00')];
  const taken = [busy('2026-07-13T10:00:00Z'), busy('2026-07-12T23:30:00Z'), busy('?')];
  expect(horasLivresNoDia(MONDAY, 60, windows, taken, 0)).toEqual(['00:30', '09:00', '11:00']);
});

test('in summer, starts that the Lisbon clock has reached are gone', () => {
  jest.useFakeTimers({ now: new Date('2026-07-13T09:00:00Z') });
  expect(horasLivresNoDia(MONDAY, 60, [monday('09:00', '12:00')], [])).toEqual(['10:30', '11:00']);
});

test('no session touches the hour that Lisbon skips in March', () => {
  const nights = [{ weekday: 6, start_time: '00:00', end_time: '03:30' }];
  expect(horasLivresNoDia('2027-03-28', 60, nights, [], 0)).toEqual(['00:00', '02:00', '02:30']);
  expect(horasLivresNoDia('2027-03-21', 60, nights, [], 0)).toHaveLength(6);
  const fits = (clock: string) => cabeNoHorario('2027-03-28', clock, 60, nights);
  expect(['00:00', '00:10', '01:59', '02:00'].map(fits)).toEqual([true, false, false, true]);
});

test("the horizon starts on Lisbon's today and runs on into the next month", () => {
  jest.useFakeTimers({ now: new Date('2026-07-13T23:30:00Z') });
  const days = diasDoHorizonte();
  expect([days.length, days[0], days.at(-1)]).toEqual([31, '2026-07-14', '2026-08-13']);
});

test('opening hours read in order, and a day without any is closed', () => {
  const porDia = janelasPorDia([
    monday('14:00:00', '18:00:00'),
    { ...monday('09:00:00', '13:00:00'), weekday: '0' },
  ]);
  expect([horarioDe(MONDAY, porDia), diaFechado(MONDAY, porDia)]).toEqual([
    '09:00–13:00 · 14:00–18:00',
    false,
  ]);
  expect([horarioDe('2026-07-12', porDia), diaFechado('2026-07-12', porDia)]).toEqual(['', true]);
});
