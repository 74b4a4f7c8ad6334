import { ID_MAL_FORMADO, LINHA_REPETIDA } from '@/core/backend/codigosDeErro';
import { supabase } from '@/core/backend/supabase';
import { galleryUrl } from '@/core/files/bucketUrls';
import { DEMO } from '@/core/settings';
import { demoMassagista } from '@/marketplace/demo/massagistas';
import { demoPerfil } from '@/marketplace/demo/perfil';
import type { JanelaSemanal } from '@/rules/records/availability';
import type {
  MassagistaPorLink,
  MassagistaReviewPublico,
  MassagistaService,
} from '@/rules/records/massagista';
import type { DadosDoPerfil } from './dadosDoPerfil';

const MAXIMO_DE_AVALIACOES = 20;

/** Only the therapist's own row must be read; the rest falls back to empty. */
export async function lerPerfil(id: string, userId: string | undefined): Promise<DadosDoPerfil> {
  if (DEMO) return demoPerfil(id);
  const de = <Linha>(origem: string, colunas: string) =>
    supabase.from(origem).select<string, Linha>(colunas).eq('massagista_id', id);

  const [m, services, fotos, reviews, stats, favorito, availability] = await Promise.all([
    supabase.from('massagistas_por_link').select('*').eq('id', id).maybeSingle<MassagistaPorLink>(),
    de<MassagistaService>('massagista_services_publicos', 'service, price_eur, duration_min').order(
      'price_eur',
    ),
    de<{ path: string }>('massagista_fotos_publicas', 'path').order('created_at'),
    de<MassagistaReviewPublico>('massagista_reviews_publicos', '*')
      .order('created_at', { ascending: false })
      .limit(MAXIMO_DE_AVALIACOES),
    de<{ total_feitas: number }>('massagista_stats_publicos', 'total_feitas').maybeSingle(),
    userId ? de<object>('favorites', 'massagista_id').eq('cliente_id', userId).maybeSingle() : null,
    de<JanelaSemanal>('disponibilidade_publica', 'weekday, start_time, end_time').order('weekday'),
  ]);
  if (m.error && m.error.code !== ID_MAL_FORMADO) throw m.error;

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
  if (DEMO) return demoMassagista(slug)?.id ?? null;
  const { data } = await supabase
    .from('massagistas_por_link')
    .select('id')
    .eq('slug', slug)
    .maybeSingle<{ id: string }>()
    .throwOnError();
  return data?.id ?? null;
}

export async function guardarFavorito(userId: string, id: string, guardado: boolean): Promise<boolean> {
  if (DEMO) return true;
  const linha = { cliente_id: userId, massagista_id: id };
  const favoritos = supabase.from('favorites');
  const { error } = await (guardado ? favoritos.insert(linha) : favoritos.delete().match(linha));
  return !error || error.code === LINHA_REPETIDA;
}
