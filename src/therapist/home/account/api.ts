import { readAll } from '@/core/backend/readAll';
import { supabase } from '@/core/backend/supabase';
import { galleryUrl } from '@/core/files/bucketUrls';
import type { MassagistaPorLink, MassagistaReviewPublico } from '@/rules/records/massagista';
import { COLUNAS_DAS_ABERTAS, COLUNAS_DO_PERFIL, type Conta, type MarcacaoAberta } from './conta';

// Every read here rejects on failure. A screen that can do without one catches it.

const MAX_AVALIACOES = 20;

export async function lerConta(id: string): Promise<Conta> {
  const [perfil, services, availability, certificados] = await Promise.all([
    supabase.from('profiles').select(COLUNAS_DO_PERFIL).eq('id', id).single().throwOnError(),
    supabase
      .from('massagista_services')
      .select('service, duration_min, price_eur')
      .eq('massagista_id', id)
      .order('price_eur')
      .throwOnError(),
    supabase
      .from('availability')
      .select('weekday, start_time, end_time')
      .eq('massagista_id', id)
      .order('weekday')
      .throwOnError(),
    supabase.from('certifications').select('type, status').eq('massagista_id', id).throwOnError(),
  ]);
  return {
    perfil: perfil.data,
    services: services.data,
    availability: availability.data,
    certificados: certificados.data,
  };
}

/** Null while no client can reach the therapist's page. */
export async function lerPorLink(id: string): Promise<MassagistaPorLink | null> {
  const { data } = await supabase
    .from('massagistas_por_link')
    .select('*')
    .eq('id', id)
    .maybeSingle()
    .throwOnError();
  return data;
}

export async function lerGaleria(id: string): Promise<string[]> {
  const { data } = await supabase
    .from('massagista_photos')
    .select('path, created_at')
    .eq('massagista_id', id)
    .order('created_at')
    .throwOnError();
  return data.map(({ path }) => galleryUrl(path));
}

export async function lerAvaliacoes(id: string): Promise<MassagistaReviewPublico[]> {
  const { data } = await supabase
    .from('massagista_reviews_publicos')
    .select('*')
    .eq('massagista_id', id)
    .order('created_at', { ascending: false })
    .limit(MAX_AVALIACOES)
    .throwOnError();
  return data;
}

export function lerAbertas(id: string): Promise<MarcacaoAberta[]> {
  return readAll(
    supabase
      .from('bookings')
      .select(COLUNAS_DAS_ABERTAS)
      .eq('massagista_id', id)
      .in('status', ['pending', 'accepted']),
    'id',
  );
}
