import type { LeiturasDoGlobo } from '@/search/records';

/** Far more than the product has. */
export const CROWD = 5000;

/** In degrees: west, south, width and height. */
export const PORTUGAL = [-8.7, 37.2, 1.6, 4.6] as const;
export const IBERIA = [-9.5, 36.5, 10, 7] as const;

/** Places spread evenly, two to a therapist. One therapist is not free today, and two are not free now. */
export function crowd(places: number, [west, south, width, height]: typeof PORTUGAL | typeof IBERIA) {
  const ids = Array.from({ length: places / 2 }, (_, i) => String(i));
  return {
    pontos: Array.from({ length: places }, (_, i) => ({
      massagista_id: String(i % ids.length),
      lng: west + width * ((i * 0.7548776662) % 1),
      lat: south + height * ((i * 0.569840291) % 1),
      terra: `Terra ${i}`,
    })),
    montra: ids.map((id) => ({
      id,
      full_name: `Massagista ${id}`,
      avatar_url: null,
      price_eur: 50,
      avg_rating: 4.5,
      review_count: 10,
      services: ['relaxamento', 'desportiva'],
      service_mode: 'ambos',
      verified_certs: ['dgert'],
    })),
    agenda: ids.map((id, i) => ({ massagista_id: id, dias: 31, livre_agora: i > 1, livre_hoje: i > 0 })),
  } satisfies LeiturasDoGlobo;
}
