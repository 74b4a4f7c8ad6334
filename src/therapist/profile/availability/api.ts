import { newIntention } from '@/core/backend/intentions';
import { type Failure, foundBy, orStored, outcomeOfReply } from '@/core/backend/outcome';
import { postJson } from '@/core/backend/postJson';
import { readBeforeSaving } from '@/core/backend/readBeforeSaving';
import { supabase } from '@/core/backend/supabase';
import { SAMPLES } from '@/core/settings';
import { HORARIO_PROPRIO } from '@/marketplace/demo/propria';
import type { AvailabilitySaveRequest, AvailabilityWeek } from '@/rules/records/availability';
import { rebase } from '@/ui/form/rebase';
import { dayKey, weekKey, weekOf, windowsToSave } from './semana';

export async function lerSemana(userId: string | undefined): Promise<AvailabilityWeek | null> {
  if (SAMPLES) return weekOf(HORARIO_PROPRIO);
  if (!userId) return null;
  const { data } = await supabase
    .from('availability')
    .select('weekday, start_time, end_time')
    .eq('massagista_id', userId)
    .throwOnError();
  return weekOf(data);
}

/** Puts the days edited since `saved` over the week that is stored now. Gives the result, or how it failed. */
export async function guardarSemana(
  userId: string | undefined,
  saved: AvailabilityWeek,
  draft: AvailabilityWeek,
): Promise<AvailabilityWeek | Failure> {
  const stored = await readBeforeSaving(() => lerSemana(userId));
  if (!stored) return 'failed';
  const week = rebase(saved, draft, stored, dayKey);
  const body: AvailabilitySaveRequest = { windows: windowsToSave(week) };
  const reply = await orStored(
    await postJson('/api/app/availability/save', newIntention(), body),
    foundBy(
      () => lerSemana(userId),
      (now) => weekKey(now) === weekKey(week),
    ),
  );
  const outcome = outcomeOfReply(reply);
  return outcome === 'done' ? week : outcome;
}
