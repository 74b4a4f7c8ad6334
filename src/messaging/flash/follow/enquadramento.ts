import type { MapCamera } from '@/platform/map/mapGeometry';
import type { Ponto } from './distancia';

const MARGEM_EM_GRAUS = 0.004;
const SEM_POSICAO: Ponto = { lat: 37.137, lng: -8.022 };
const ZOOM = 14;

/** Both people in view, or else whoever is known in the centre. */
export function enquadramento(therapist: Ponto | null, mine: Ponto | null): MapCamera {
  if (therapist && mine) {
    return {
      bounds: [
        Math.min(therapist.lng, mine.lng) - MARGEM_EM_GRAUS,
        Math.min(therapist.lat, mine.lat) - MARGEM_EM_GRAUS,
        Math.max(therapist.lng, mine.lng) + MARGEM_EM_GRAUS,
        Math.max(therapist.lat, mine.lat) + MARGEM_EM_GRAUS,
      ],
    };
  }
  const { lng, lat } = therapist ?? mine ?? SEM_POSICAO;
  return { center: [lng, lat], zoom: ZOOM };
}
