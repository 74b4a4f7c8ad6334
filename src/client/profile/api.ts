import { eId } from '@/core/backend/eId';
import { gone, type Outcome, outcomeOf } from '@/core/backend/outcome';
import { supabase } from '@/core/backend/supabase';
import { type Again, doWithout } from '@/core/failures';
import { galleryUrl } from '@/core/files/bucketUrls';
import { DEMO, SAMPLES } from '@/core/settings';
import { demoMassagista } from '@/marketplace/demo/massagistas';
import { demoPerfil } from '@/marketplace/demo/perfil';
import type { DadosDoPerfil } from './dadosDoPerfil';

const MAXIMO_DE_AVALIACOES = 20;

/** Only the therapist's own row must be read; the rest falls back to empty, at first. */
export async function lerPerfil(
  id: string,
  userId: string | undefined,
  again: Again = {},
): Promise<DadosDoPerfil> {
  if (DEMO) return demoPerfil(id);
  const [m, services, fotos, reviews, stats, favorito, availability] = await Promise.all([
    supabase.from('massagistas_por_link').select('*').eq('id', id).maybeSingle(),
    supabase
      .from('massagista_services_publicos')
      .select('service, price_eur, duration_min')
      .eq('massagista_id', id)
      .order('price_eur'),
    supabase.from('massagista_fotos_publicas').select('path').eq('massagista_id', id).order('created_at'),
    supabase
      .from('massagista_reviews_publicos')
      .select('*')
      .eq('massagista_id', id)
      .order('created_at', { ascending: false })
      .limit(MAXIMO_DE_AVALIACOES),
    supabase.from('massagista_stats_publicos').select('total_feitas').eq('massagista_id', id).maybeSingle(),
    userId
      ? supabase
          .from('favorites')
          .select('massagista_id')
          .eq('massagista_id', id)
          .eq('cliente_id', userId)
          .maybeSingle()
      : null,
    supabase
      .from('disponibilidade_publica')
      .select('weekday, start_time, end_time')
      .eq('massagista_id', id)
      .order('weekday'),
  ]);
  if (m.error && eId(id)) throw m.error;
  doWithout(again, services, fotos, reviews, stats, favorito, availability);

  return {
    m: m.data,
    services: services.data ?? [],
    gallery: (fotos.data ?? []).map(({ path }) => galleryUrl(path)),
    reviews: reviews.data ?? [],
    totalFeitas: stats.data?.total_feitas ?? 0,
    isFav: !!favorito?.data,
    availability: availability.data ?? [],
  };
}

export async function lerIdDoSlug(slug: string): Promise<string | null> {
  if (SAMPLES) return demoMassagista(slug)?.id ?? null;
  const { data } = await supabase
    .from('massagistas_por_link')
    .select('id')
    .eq('slug', slug)
    .maybeSingle()
    .throwOnError();
  return data?.id ?? null;
}

export async function guardarFavorito(userId: string, id: string, guardado: boolean): Promise<Outcome> {
  if (DEMO) return 'done';
  const linha = { cliente_id: userId, massagista_id: id };
  const favoritos = supabase.from('favorites');
  const lido = () => favoritos.select('massagista_id').match(linha).maybeSingle();
  return guardado
    ? outcomeOf(favoritos.insert(linha), lido)
    : outcomeOf(favoritos.delete().match(linha), gone(lido));
}
