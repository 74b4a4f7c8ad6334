import { z } from 'zod';
import type { GeoConcelhoReply, GeoZonaReply } from '@/client/search/geo';
import { concelhoEm } from '@/globe/zones/areas';
import { zonaDoConcelho } from '@/globe/zones/zonaEm';
import { get, refuse } from '../kit/route';
import { encontrarZona, procurarLugares } from './lugares';

const Search = z.object({ q: z.string().max(200) });
const degrees = (limit: number) => z.coerce.number().min(-limit).max(limit);
const Point = z.object({ lat: degrees(90), lng: degrees(180) });

export const routes = [
  get('/api/geo/zona', { auth: 'public', query: Search }, ({ query }): GeoZonaReply => {
    return encontrarZona(query.q) ?? refuse('nao_encontrado', 404);
  }),

  // The globe's own municipalities, so that an alert made in the list has the key that the globe knows.
  get('/api/geo/concelho', { auth: 'public', query: Point }, ({ query }): GeoConcelhoReply => {
    const area = concelhoEm(query.lng, query.lat) ?? refuse('nao_encontrado', 404);
    const { chave, nome, lat, lon } = zonaDoConcelho(area, null);
    return { chave, nome, lat, lon };
  }),

  get('/api/lugares', { auth: 'public', query: Search }, ({ query }) => ({
    lugares: procurarLugares(query.q),
  })),
];
