import { papelGuardado } from '@/core/auth/papelGuardado';
import { type Outcome, outcomeOf } from '@/core/backend/outcome';
import { ApiError } from '@/core/backend/reply';
import { supabase } from '@/core/backend/supabase';
import { type Again, doWithout } from '@/core/failures';
import { SAMPLES } from '@/core/settings';
import { COLUNAS_DO_PUBLICO } from '@/rules/audience/publicoAlvo';
import { lerCertificados } from '../certificates/api';
import { dobrarCertificados } from '../certificates/certificados';
import { fetchOnboardingStatus } from '../onboarding/api';
import { type DadosDaAreaPessoal, PRECO_DE_EXEMPLO } from './dados';
import { amostraDaAreaPessoal } from './samples';

/** Only the onboarding status is indispensable: the other reads fall back to nothing, at first. */
export async function lerAreaPessoal(
  userId: string | undefined,
  demo: unknown,
  again: Again = {},
): Promise<DadosDaAreaPessoal | null> {
  if (SAMPLES) return amostraDaAreaPessoal(demo);
  if (!userId) return null;

  const [status, certificados, podeMudar, servicos, conta, horario] = await Promise.all([
    fetchOnboardingStatus(),
    lerCertificados(userId),
    supabase.rpc('can_self_switch_to_client'),
    supabase.from('massagista_services').select('price_eur').eq('massagista_id', userId),
    supabase.from('profiles').select(`${COLUNAS_DO_PUBLICO}, deactivated_at`).eq('id', userId).maybeSingle(),
    supabase
      .from('availability')
      .select('weekday', { count: 'exact', head: true })
      .eq('massagista_id', userId),
  ]);
  if (!status) throw new ApiError('onboarding/status', {});
  doWithout(again, certificados, podeMudar, servicos, conta, horario);
  const perfil = conta.data;

  const precos = (servicos.data ?? []).map(({ price_eur }) => Number(price_eur));
  return {
    status,
    ...dobrarCertificados(certificados.data ?? []),
    publico: perfil
      ? { valor: perfil.accepts_gender, antes: perfil.accepts_gender_before_pause }
      : { valor: status.accepts_gender, antes: null },
    desativada: Boolean(perfil?.deactivated_at),
    canSwitch: Boolean(podeMudar.data),
    priceForSim: precos.length > 0 ? Math.min(...precos) : PRECO_DE_EXEMPLO,
    temMenu: precos.length > 0,
    temHorario: (horario.count ?? 0) > 0,
  };
}

export const passarACliente = (): Promise<Outcome> =>
  outcomeOf(supabase.rpc('self_switch_to_client'), () => papelGuardado('cliente'));
