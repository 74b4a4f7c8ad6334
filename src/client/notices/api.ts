import { getJson } from '@/core/backend/postJson';
import { supabase } from '@/core/backend/supabase';

export async function guardarNome(userId: string, nome: string): Promise<boolean> {
  const { error } = await supabase.from('profiles').update({ full_name: nome }).eq('id', userId);
  return !error;
}

export async function faltaEntrarNaBeta(): Promise<boolean> {
  return !(await getJson<{ inscrito?: boolean }>('/api/app/beta')).inscrito;
}
