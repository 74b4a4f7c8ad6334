import { type Outcome, outcomeOf } from '@/core/backend/outcome';
import { supabase } from '@/core/backend/supabase';
import { type Again, part } from '@/core/failures';
import { type Impedimento, oQueImpede } from '@/rules/therapist/visibilidade';

/** With anything in `falta` no request arrives, whether the watch is on or not. It is null while unknown. */
export type LinhaDaSentinela = { ligada: boolean; desde: string | null; falta: Impedimento[] | null };

export async function lerSentinela(userId: string, again: Again): Promise<LinhaDaSentinela> {
  const verificados = supabase
    .from('certifications')
    .select('id')
    .match({ massagista_id: userId, status: 'verified' });
  const [{ data }, certificados] = await Promise.all([
    supabase
      .from('profiles')
      .select('sentinel_on, sentinel_on_since, kyc_status, accepts_gender, deactivated_at')
      .eq('id', userId)
      .single()
      .throwOnError(),
    part(again, 'certificados', verificados.limit(1).throwOnError(), null),
  ]);
  const falta =
    certificados &&
    oQueImpede({
      kycAprovado: data.kyc_status === 'approved',
      temCertificadoVerificado: certificados.data.length > 0,
      emPausa: data.accepts_gender === 'fechado',
      desativada: Boolean(data.deactivated_at),
    });
  return { ligada: data.sentinel_on, desde: data.sentinel_on_since, falta };
}

export function guardarSentinela(
  id: string,
  { ligada, desde }: Pick<LinhaDaSentinela, 'ligada' | 'desde'>,
): Promise<Outcome> {
  const colunas = { sentinel_on: ligada, ...(ligada && { sentinel_on_since: desde }) };
  const perfis = supabase.from('profiles');
  return outcomeOf(perfis.update(colunas).eq('id', id), () =>
    perfis
      .select('id')
      .match({ id, ...colunas })
      .maybeSingle(),
  );
}
