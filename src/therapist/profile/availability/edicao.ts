import type { Failure } from '@/core/backend/outcome';
import type { AvailabilityWeek, DaySlot } from '@/rules/records/availability';
import { offersFor, type Side, stepWindow } from '@/rules/slots/janelas';
import { rebase } from '@/ui/form/rebase';
import { copyChangesSomething, copyToWeekdays, dayKey, weekKey } from './semana';

/** The state of the availability editor. */
export type Edicao = {
  saved: AvailabilityWeek;
  draft: AvailabilityWeek;
  /** The draft before the last preset or copy. */
  undo: AvailabilityWeek | null;
  lastEditedDay: number | null;
  justSaved: boolean;
  /** How the last save failed. */
  failure: Failure | null;
  returnedWithEdits: boolean;
};

type DayEdit = { day: number } & (
  | { type: 'toggle' | 'split' | 'add' }
  | { type: 'step'; window: number; side: Side; delta: number }
  | { type: 'remove'; window: number }
);

export type Acao =
  | DayEdit
  | { type: 'copy'; day: number }
  | { type: 'preset'; preset: (week: AvailabilityWeek) => AvailabilityWeek }
  | { type: 'loaded'; week: AvailabilityWeek }
  | { type: 'saved'; sent: AvailabilityWeek; week: AvailabilityWeek }
  | { type: 'saveFailed'; failure: Failure }
  | { type: 'undo' | 'discard' | 'returned' | 'saving' };

export function edicaoDe(week: AvailabilityWeek): Edicao {
  return {
    saved: week,
    draft: week,
    undo: null,
    lastEditedDay: null,
    justSaved: false,
    failure: null,
    returnedWithEdits: false,
  };
}

export function isDirty({ draft, saved }: Edicao): boolean {
  return weekKey(draft) !== weekKey(saved);
}

/** The day that offers to be copied to the weekdays. */
export function copyDay({ draft, lastEditedDay: day }: Edicao): number | null {
  return day !== null && draft[day]?.enabled && copyChangesSomething(draft, day) ? day : null;
}

export function bannerOf({ failure, returnedWithEdits }: Edicao): Failure | 'return' | null {
  return failure ?? (returnedWithEdits ? 'return' : null);
}

export function aplicar(edicao: Edicao, acao: Acao): Edicao {
  const next = { ...edicao, ...changesOf(edicao, acao) };
  // Both banners speak of unsaved edits, so neither outlives them.
  return isDirty(next) ? next : { ...next, failure: null, returnedWithEdits: false };
}

/** The editor over a newly stored week: only the days that were edited since `base` stay as they are. */
function over({ draft, undo }: Edicao, base: AvailabilityWeek, week: AvailabilityWeek): Partial<Edicao> {
  return {
    saved: week,
    draft: rebase(base, draft, week, dayKey),
    undo: undo && rebase(base, undo, week, dayKey),
  };
}

function changesOf(edicao: Edicao, acao: Acao): Partial<Edicao> {
  const { draft, saved, undo } = edicao;
  switch (acao.type) {
    case 'loaded':
      return over(edicao, saved, acao.week);
    case 'returned':
      return { justSaved: false, returnedWithEdits: true };
    case 'saving':
      return { justSaved: false, failure: null };
    case 'saved':
      return { ...over(edicao, acao.sent, acao.week), justSaved: true, returnedWithEdits: false };
    case 'saveFailed':
      return { failure: acao.failure };
    case 'discard':
      return { draft: saved, undo: null, lastEditedDay: null };
    case 'undo':
      return { draft: undo ?? draft, undo: null, justSaved: false };
    case 'preset':
      return { draft: acao.preset(draft), undo: draft, lastEditedDay: null, justSaved: false };
    case 'copy':
      return {
        draft: copyToWeekdays(draft, acao.day),
        undo: draft,
        lastEditedDay: acao.day,
        justSaved: false,
      };
    default: {
      // A small edit leaves the copy offer where it is: moving it would shift the rows under the finger.
      const offered = acao.type === 'toggle' || acao.type === 'step' ? copyDay(edicao) : null;
      return {
        draft: draft.map((slot, day) => (day === acao.day ? { ...slot, ...dayChanges(slot, acao) } : slot)),
        undo: null,
        lastEditedDay: offered ?? acao.day,
        justSaved: false,
      };
    }
  }
}

function dayChanges({ enabled, windows }: DaySlot, edit: DayEdit): Partial<DaySlot> {
  const { split, added } = offersFor(windows);
  switch (edit.type) {
    case 'toggle':
      return { enabled: !enabled };
    case 'step':
      return {
        windows: windows.map((window, index) =>
          index === edit.window ? stepWindow(window, edit.side, edit.delta) : window,
        ),
      };
    case 'remove':
      return windows.length > 1 ? { windows: windows.filter((_, index) => index !== edit.window) } : {};
    case 'split':
      return split ? { windows: split } : {};
    case 'add':
      return added ? { windows: [...windows, added] } : {};
  }
}
