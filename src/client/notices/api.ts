import { getJson } from '@/core/backend/postJson';
import { supabase } from '@/core/backend/supabase';

export async function lerNome(userId: string): Promise<string> {
  const { data } = await supabase
    .from('profiles')
    .select('full_name')
    .eq('id', userId)
    .maybeSingle<{ full_name: string | null }>()
    .throwOnError();
  return data?.full_name ?? '';
}

export async function guardarNome(userId: string, nome: string): Promise<boolean> {
  const { error } = await supabase.from('profiles').update({ full_name: nome }).eq('id', userId);
  return !error;
}

export async function faltaEntrarNaBeta(): Promise<boolean> {
  return !(await getJson<{ inscrito?: boolean }>('/api/app/beta')).inscrito;
}
