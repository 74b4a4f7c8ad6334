import { SAMPLES, settings } from '@/core/settings';
import { supabase } from '../backend/supabase';

/** The name on a profile; empty when it has none. */
export async function lerNome(userId: string): Promise<string> {
  if (SAMPLES) return settings.previewName;
  const { data } = await supabase
    .from('profiles')
    .select('full_name')
    .eq('id', userId)
    .maybeSingle()
    .throwOnError();
  return data?.full_name ?? '';
}
