import { type Outcome, outcomeOf } from '@/core/backend/outcome';
import { supabase } from '@/core/backend/supabase';
import { PREVIEW_TERMOS, SAMPLES } from '@/core/settings';
import { precisaDeAceitarTermos, TERMOS_VERSAO } from '@/rules/termos';

export async function temTermosPorAceitar(userId: string): Promise<boolean> {
  if (SAMPLES) return false;
  const [perfil, aceites] = await Promise.all([
    supabase.from('profiles').select('created_at').eq('id', userId).maybeSingle().throwOnError(),
    supabase.from('termos_aceites').select('versao').eq('user_id', userId).throwOnError(),
  ]);
  return precisaDeAceitarTermos(
    perfil.data?.created_at,
    aceites.data.map(({ versao }) => versao),
  );
}

export async function aceitarTermos(): Promise<Outcome> {
  if (PREVIEW_TERMOS) return 'done';
  const aceites = supabase.from('termos_aceites').select('versao');
  return outcomeOf(supabase.rpc('aceitar_termos', { p_versao: TERMOS_VERSAO }), () =>
    aceites.eq('versao', TERMOS_VERSAO).maybeSingle(),
  );
}
