import { getPublicJson } from '@/core/backend/postJson';
import { supabase } from '@/core/backend/supabase';
import { recover } from '@/core/failures';
import { galleryUrl } from '@/core/files/bucketUrls';
import { type Coordenada, comoCoordenada, type GeoConcelhoReply, type GeoZonaReply } from './geo';

// These reads only decorate a search, so a failure gives nothing instead of an error.

export function lerPontoDaZona(zona: string): Promise<Coordenada | null> {
  return getPublicJson<GeoZonaReply>(`/api/geo/zona?q=${encodeURIComponent(zona)}`).then(
    comoCoordenada,
    recover('geo', null),
  );
}

export function lerConcelho({ lat, lng }: Coordenada): Promise<GeoConcelhoReply | null> {
  return getPublicJson<GeoConcelhoReply>(`/api/geo/concelho?lat=${lat}&lng=${lng}`).catch(
    recover('geo', null),
  );
}

/** The address of each therapist's oldest gallery photo, by id. */
export async function lerCapas(ids: string[]): Promise<Record<string, string>> {
  if (ids.length === 0) return {};
  const { data } = await supabase
    .from('massagista_fotos_publicas')
    .select('massagista_id, path, created_at')
    .in('massagista_id', ids)
    .order('created_at');

  const capas: Record<string, string> = {};
  for (const { massagista_id, path } of data ?? []) capas[massagista_id] ??= galleryUrl(path);
  return capas;
}
