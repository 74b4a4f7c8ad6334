import type { Updates } from '@/rules/records/schema';
import { type Outcome, outcomeOf } from '../backend/outcome';
import { supabase } from '../backend/supabase';

/**
 * Changes columns of one's own profile. The row is asked back, because a write that the row rules filter out raises no
 * error.
 */
export function mudarPerfil(id: string, mudanca: Updates['profiles']): Promise<Outcome> {
  const perfis = supabase.from('profiles');
  return outcomeOf(perfis.update(mudanca).eq('id', id).select('id').single(), () =>
    perfis
      .select('id')
      .match({ ...mudanca, id })
      .maybeSingle(),
  );
}
