import { supabase } from '@/core/backend/supabase';
import type { UserRole } from './authStore';

/** Gives a row if the signed-in user has this role by now: a change of role may go through without its reply. */
export async function papelGuardado(role: UserRole) {
  const id = (await supabase.storedSession())?.user.id ?? '';
  return supabase.from('profiles').select('id').match({ id, role }).maybeSingle();
}
