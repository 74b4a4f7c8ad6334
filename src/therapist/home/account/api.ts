import { readAll } from '@/core/backend/readAll';
import { supabase } from '@/core/backend/supabase';
import { type Again, part } from '@/core/failures';
import { galleryUrl } from '@/core/files/bucketUrls';
import { contarMassagensFeitas } from '@/pass/milestones/api';
import type { MassagistaPorLink } from '@/rules/records/massagista';
import {
  COLUNAS_DAS_ABERTAS,
  COLUNAS_DO_PERFIL,
  type Conta,
  type ExtrasDaMontra,
  type MarcacaoAberta,
} from './conta';

// Every read here rejects until it has succeeded. A screen that can do without one catches it.

const MAX_AVALIACOES = 20;

export async function lerConta(id: string, again: Again): Promise<Conta> {
  const dela = { massagista_id: id };
  const proprio = supabase.from('profiles').select(COLUNAS_DO_PERFIL).eq('id', id).single();
  const menu = supabase.from('massagista_services').select('service, duration_min, price_eur').match(dela);
  const horario = supabase.from('availability').select('weekday, start_time, end_time').match(dela);
  const documentos = supabase.from('certifications').select('type, status').match(dela);
  const [perfil, services, availability, certificados] = await Promise.all([
    part(again, 'perfil', proprio.throwOnError()),
    part(again, 'services', menu.order('price_eur').throwOnError()),
    part(again, 'availability', horario.order('weekday').throwOnError()),
    part(again, 'certificados', documentos.throwOnError()),
  ]);
  return {
    perfil: perfil.data,
    services: services.data,
    availability: availability.data,
    certificados: certificados.data,
  };
}

/** Null while no client can reach the therapist's page. */
export async function lerPorLink(id: string, again: Again): Promise<MassagistaPorLink | null> {
  const publica = supabase.from('massagistas_por_link').select('*').eq('id', id).maybeSingle();
  return (await part(again, 'porLink', publica.throwOnError())).data;
}

export async function lerExtras(id: string, again: Again): Promise<ExtrasDaMontra> {
  const dela = { massagista_id: id };
  const galeria = supabase.from('massagista_photos').select('path, created_at').match(dela);
  const avaliacoes = supabase.from('massagista_reviews_publicos').select('*').match(dela);
  const recentes = avaliacoes.order('created_at', { ascending: false }).limit(MAX_AVALIACOES);
  const [fotos, reviews, totalFeitas] = await Promise.all([
    part(again, 'galeria', galeria.order('created_at').throwOnError()),
    part(again, 'avaliacoes', recentes.throwOnError()),
    part(again, 'feitas', contarMassagensFeitas(id)),
  ]);
  const gallery = fotos.data.map(({ path }) => galleryUrl(path));
  return { massagistaId: id, gallery, reviews: reviews.data, totalFeitas };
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
