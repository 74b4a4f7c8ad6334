import { getPublicJson } from '@/core/backend/postJson';
import { readByIds } from '@/core/backend/readAll';
import { supabase } from '@/core/backend/supabase';
import { recover, recoverAtFirst } from '@/core/failures';
import { galleryUrl } from '@/core/files/bucketUrls';
import { type Coordenada, comoCoordenada, type GeoConcelhoReply, type GeoZonaReply } from './geo';

// These reads only decorate a search, so a failure gives nothing instead of an error.

export function lerPontoDaZona(zona: string): Promise<GeoZonaReply | null> {
  return getPublicJson<GeoZonaReply>(`/api/geo/zona?q=${encodeURIComponent(zona)}`).then(
    (reply) => {
      const ponto = comoCoordenada(reply);
      return ponto && { ...ponto, ambito: reply.ambito };
    },
    recover('geo', null),
  );
}

/** Addresses are kept in logs, and about a hundred metres are enough to find a municipality. */
const aproximado = (graus: number) => graus.toFixed(3);

export function lerConcelho({ lat, lng }: Coordenada): Promise<GeoConcelhoReply | null> {
  return getPublicJson<GeoConcelhoReply>(
    `/api/geo/concelho?lat=${aproximado(lat)}&lng=${aproximado(lng)}`,
  ).catch(recover('geo', null));
}

/** The address of each therapist's oldest gallery photo, by id. */
export async function lerCapas(ids: string[], again = false): Promise<Record<string, string>> {
  const fotos = await readByIds(
    ids,
    (lote) =>
      supabase
        .from('massagista_fotos_publicas')
        .select('massagista_id, path, created_at')
        .in('massagista_id', lote)
        .order('created_at'),
    'massagista_id',
    'path',
  ).catch(recoverAtFirst(again, 'capas', []));

  const capas: Record<string, string> = {};
  for (const { massagista_id, path } of fotos) capas[massagista_id] ??= galleryUrl(path);
  return capas;
}
