import { lerNome } from '@/core/auth/lerNome';
import { type Outcome, outcomeOf } from '@/core/backend/outcome';
import { supabase } from '@/core/backend/supabase';
import { recover } from '@/core/failures';
import { DEMO } from '@/core/settings';
import { arrumarNome } from '@/rules/text/nomes';
import type { Papel } from '../bar/separadores';

/** The name that came with the sign-in, if any. It only fills a field, so a failed read is an empty one. */
export async function lerNomeGuardado(userId: string): Promise<string> {
  return lerNome(userId).catch(recover('nome', ''));
}

/** Sets the role of an account that has none. One that has a role is left exactly as it is. */
export async function guardarPapel(userId: string, role: Papel, nome?: string): Promise<Outcome> {
  if (DEMO) return 'done';
  const perfis = supabase.from('profiles');
  const escrita = perfis
    .update({ role, ...(nome && { full_name: arrumarNome(nome) }) })
    .eq('id', userId)
    // The choice is also offered when the profile merely failed to load.
    .is('role', null)
    .select('id')
    .single();
  return outcomeOf(escrita, () => perfis.select('id').match({ id: userId, role }).maybeSingle());
}
