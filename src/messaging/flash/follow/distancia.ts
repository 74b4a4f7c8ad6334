import { angulo, RAIO_DA_TERRA_KM } from '@/rules/places/esfera';

export type Ponto = { lat: number; lng: number };

const VELOCIDADE_KMH = 25;
const PASSO_M = 50;

export function haversineKm(a: Ponto, b: Ponto): number {
  return RAIO_DA_TERRA_KM * angulo(a.lng, a.lat, b.lng, b.lat);
}

export function minutosAteChegar(km: number): number {
  return Math.max(1, Math.round((km / VELOCIDADE_KMH) * 60));
}

/** Rounded so as not to claim more than two phones can know. */
export function distanciaLegivel(km: number): { m: number } | { km: number } {
  const metros = Math.round((km * 1000) / PASSO_M) * PASSO_M;
  if (metros < 1000) return { m: Math.max(PASSO_M, metros) };
  return { km: km < 10 ? Math.round(km * 10) / 10 : Math.round(km) };
}
