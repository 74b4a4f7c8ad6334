export type Ponto = { lat: number; lng: number };

const DIAMETRO_DA_TERRA_KM = 12_742;
const VELOCIDADE_KMH = 25;
const PASSO_M = 50;

const radianos = (graus: number) => (graus * Math.PI) / 180;
const haversine = (graus: number) => Math.sin(radianos(graus) / 2) ** 2;

export function haversineKm(a: Ponto, b: Ponto): number {
  const h =
    haversine(b.lat - a.lat) +
    Math.cos(radianos(a.lat)) * Math.cos(radianos(b.lat)) * haversine(b.lng - a.lng);
  return DIAMETRO_DA_TERRA_KM * Math.asin(Math.sqrt(h));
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
