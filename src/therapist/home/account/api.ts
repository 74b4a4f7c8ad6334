import { supabase } from '@/core/backend/supabase';
import { galleryUrl } from '@/core/files/bucketUrls';
import type { MassagistaPorLink, MassagistaReviewPublico } from '@/rules/records/massagista';
import { CONTA_VAZIA, type Conta, type MarcacaoAberta, type PerfilProprio } from './conta';

// Every read here rejects on failure. A screen that can do without one catches it.

const COLUNAS_DO_PERFIL = Object.keys(CONTA_VAZIA.perfil).join(', ');
const COLUNAS_DAS_ABERTAS =
  'id, status, payment_status, starts_at, duration_min, service, price_eur, travel_fee_eur, location, release_requested_at, resposta_ate, comissao_bps';
const MAX_AVALIACOES = 20;

/** The query for one therapist's rows of a table or view. */
export const linhasDe = (tabela: string, colunas: string, massagistaId: string) =>
  supabase.from(tabela).select(colunas).eq('massagista_id', massagistaId).throwOnError();

export async function comoLista<Linha>(consulta: PromiseLike<{ data: unknown }>): Promise<Linha[]> {
  return (await consulta).data as Linha[];
}

export async function lerConta(id: string): Promise<Conta> {
  const [{ data: perfil }, services, availability, certificados] = await Promise.all([
    supabase.from('profiles').select(COLUNAS_DO_PERFIL).eq('id', id).single<PerfilProprio>().throwOnError(),
    comoLista<Conta['services'][number]>(
      linhasDe('massagista_services', 'service, duration_min, price_eur', id).order('price_eur'),
    ),
    comoLista<Conta['availability'][number]>(
      linhasDe('availability', 'weekday, start_time, end_time', id).order('weekday'),
    ),
    comoLista<Conta['certificados'][number]>(linhasDe('certifications', 'type, status', id)),
  ]);
  return { perfil, services, availability, certificados };
}

/** Null while no client can reach the therapist's page. */
export async function lerPorLink(id: string): Promise<MassagistaPorLink | null> {
  const { data } = await supabase
    .from('massagistas_por_link')
    .select('*')
    .eq('id', id)
    .maybeSingle<MassagistaPorLink>()
    .throwOnError();
  return data;
}

export async function lerGaleria(id: string): Promise<string[]> {
  const fotos = await comoLista<{ path: string }>(
    linhasDe('massagista_photos', 'path, created_at', id).order('created_at'),
  );
  return fotos.map(({ path }) => galleryUrl(path));
}

export function lerAvaliacoes(id: string): Promise<MassagistaReviewPublico[]> {
  return comoLista(
    linhasDe('massagista_reviews_publicos', '*', id)
      .order('created_at', { ascending: false })
      .limit(MAX_AVALIACOES),
  );
}

export function lerAbertas(id: string): Promise<MarcacaoAberta[]> {
  return comoLista(linhasDe('bookings', COLUNAS_DAS_ABERTAS, id).in('status', ['pending', 'accepted']));
}
