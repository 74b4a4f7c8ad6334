import { newIntention } from '@/core/backend/intentions';
import { postJson } from '@/core/backend/postJson';
import { supabase } from '@/core/backend/supabase';
import { WEB_PREVIEW } from '@/core/settings';
import type { AvailabilitySaveRequest, AvailabilityWeek } from '@/rules/records/availability';
import { HORARIO_DE_AMOSTRA } from './samples';
import { weekOf, windowsToSave } from './semana';

export async function lerSemana(userId: string | undefined): Promise<AvailabilityWeek | null> {
  if (WEB_PREVIEW) return weekOf(HORARIO_DE_AMOSTRA);
  if (!userId) return null;
  const { data } = await supabase
    .from('availability')
    .select('weekday, start_time, end_time')
    .eq('massagista_id', userId)
    .throwOnError();
  return weekOf(data);
}

export async function guardarSemana(week: AvailabilityWeek): Promise<boolean> {
  const body: AvailabilitySaveRequest = { windows: windowsToSave(week) };
  return (await postJson('/api/app/availability/save', newIntention(), body)).ok;
}
