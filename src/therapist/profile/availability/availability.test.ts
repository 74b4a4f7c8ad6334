import type { AvailabilityWindow } from '@/rules/records/availability';
import { type Acao, aplicar, bannerOf, copyDay, edicaoDe, isDirty } from './edicao';
import {
  clearAll,
  dayKey,
  hasOverlap,
  presetEveryDay,
  presetWeekdays,
  weekKey,
  weekOf,
  windowsToSave,
} from './semana';

const window = (text: string): AvailabilityWindow => ({ start: text.slice(0, 5), end: text.slice(6) });
const windows = (text: string) => text.split(' ').map(window);

test('a disabled day never blocks', () => {
  const day = { enabled: true, windows: windows('12:00-13:00 09:00-18:00') };
  expect([hasOverlap([day]), hasOverlap(clearAll([day]))]).toEqual([true, false]);
});

test('stored rows come back as the same request, and a disabled day keeps its hours unsaved', () => {
  const week = weekOf([
    { weekday: 5, start_time: '15:00:00', end_time: '19:00:00' },
    { weekday: 5, start_time: '09:00:00', end_time: '13:00:00' },
    { weekday: 9, start_time: '09:00:00', end_time: '13:00:00' },
  ]);
  const saturday = windows('09:00-13:00 15:00-19:00');
  expect(windowsToSave(week)).toEqual(saturday.map((hours) => ({ weekday: 5, ...hours })));
  expect(presetWeekdays(week)[5]).toEqual({ enabled: false, windows: saturday });
  expect(windowsToSave(presetWeekdays(week)).map(({ weekday }) => weekday)).toEqual([0, 1, 2, 3, 4]);
});

describe('the editor', () => {
  const stored = presetWeekdays(weekOf([]));
  const after = (...acoes: Acao[]) => acoes.reduce(aplicar, edicaoDe(stored));
  const step = (day: number, delta = 30): Acao => ({ type: 'step', day, window: 0, side: 'end', delta });
  const clear: Acao = { type: 'preset', preset: clearAll };

  test('undo goes back one preset, until a day is edited', () => {
    const undone = after(step(0), clear, { type: 'undo' });
    expect(undone).toMatchObject({ draft: after(step(0)).draft, undo: null });
    expect(after(clear, { type: 'toggle', day: 0 }).undo).toBeNull();
  });

  test.each<[string, Acao[], number | null]>([
    ['stays put when another day is stepped', [step(1), step(3)], 1],
    ['follows a split', [step(1), { type: 'split', day: 3 }], 3],
    ['goes once taken', [step(1), { type: 'copy', day: 1 }], null],
    ['is never on a disabled day', [{ type: 'toggle', day: 1 }], null],
    ['can be on a Saturday', [{ type: 'toggle', day: 5 }, step(5)], 5],
  ])('the copy offer %s', (_, acoes, day) => {
    expect(copyDay(after(...acoes))).toBe(day);
  });

  test('a copy reaches the weekdays only', () => {
    const { draft } = after(step(1), { type: 'copy', day: 1 });
    expect(draft.map(dayKey)).toEqual([...Array(5).fill('09:00-18:30'), '-', '-']);
  });

  test.each<[Acao[], string | null]>([
    [[{ type: 'returned' }, step(0)], null],
    [[step(0), { type: 'returned' }], 'return'],
    [[step(0), { type: 'returned' }, { type: 'saveFailed', failure: 'failed' }], 'failed'],
    [[step(0), { type: 'saveFailed', failure: 'failed' }, step(0, -30), step(0)], null],
  ])('a banner lasts only as long as the edits it is about (%#)', (acoes, banner) => {
    expect(bannerOf(after(...acoes))).toBe(banner);
  });

  test('a new load moves only the days that were not edited, also in what an undo brings back', () => {
    const week = presetEveryDay(stored);
    const loaded: Acao = { type: 'loaded', week };
    expect(weekKey(after(loaded).draft)).toBe(weekKey(week));
    expect(after(step(0), loaded).draft.map(dayKey)).toEqual([
      '09:00-18:30',
      ...Array(6).fill('09:00-18:00'),
    ]);
    expect(weekKey(after(clear, loaded, { type: 'undo' }).draft)).toBe(weekKey(week));
  });

  test('after a save the editor holds what is stored, and edits made meanwhile stay unsaved', () => {
    const { draft: sent } = after(step(0));
    const saved: Acao = { type: 'saved', sent, week: clearAll(sent) };
    expect(after(step(0), saved)).toMatchObject({ draft: saved.week, saved: saved.week });
    const meanwhile = after(step(0), { type: 'saving' }, step(1), saved);
    expect(meanwhile.draft.map(dayKey)).toEqual(['-', '09:00-18:30', '-', '-', '-', '-', '-']);
    expect(isDirty(meanwhile)).toBe(true);
  });
});
