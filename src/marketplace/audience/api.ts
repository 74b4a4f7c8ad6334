import { supabase } from '@/core/backend/supabase';
import type { DeclaredGender } from '@/rules/audience/publicoAlvo';

/** Reports no failure: the booking is sent again afterwards, and its answer says whether this held. */
export async function guardarGenero(genero: DeclaredGender): Promise<void> {
  const user = (await supabase.storedSession())?.user;
  if (user) await supabase.from('profiles').update({ declared_gender: genero }).eq('id', user.id);
}
