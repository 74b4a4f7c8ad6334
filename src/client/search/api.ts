import { getPublicJson } from '@/core/backend/postJson';
import { readByIds } from '@/core/backend/readAll';
import { supabase } from '@/core/backend/supabase';
import { type Again, recoverAtFirst } from '@/core/failures';
import { galleryUrl } from '@/core/files/bucketUrls';
import { type Coordenada, comoCoordenada, type GeoConcelhoReply, type GeoZonaReply } from './geo';

/** What each zone was last found to be. It stays where it is, so this stands in for an answer that is lost. */
const lugares = new Map<string, GeoZonaReply | null>();

export async function lerPontoDaZona(zona: string, again: Again = {}): Promise<GeoZonaReply | null> {
  const pedido: Again = {};
  const reply = await getPublicJson<GeoZonaReply>(`/api/geo/zona?q=${encodeURIComponent(zona)}`).catch(
    recoverAtFirst(pedido, 'geo', null),
  );
  const ponto = comoCoordenada(reply);
  if (pedido.lost) again.lost = true;
  else lugares.set(zona, ponto && { ...ponto, ambito: reply?.ambito, ids: reply?.ids });
  return lugares.get(zona) ?? null;
}

/** Addresses are kept in logs, and about a hundred metres are enough to find a municipality. */
const aproximado = (graus: number) => graus.toFixed(3);

export function lerConcelho({ lat, lng }: Coordenada, again: Again): Promise<GeoConcelhoReply | null> {
  return getPublicJson<GeoConcelhoReply>(
    `/api/geo/concelho?lat=${aproximado(lat)}&lng=${aproximado(lng)}`,
  ).catch(recoverAtFirst(again, 'geo', null));
}

/** The address of each therapist's oldest gallery photo, by id. */
export async function lerCapas(ids: string[], again: Again = {}): Promise<Record<string, string>> {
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
