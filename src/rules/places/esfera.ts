export const RAIO_DA_TERRA_KM = 6371;

/** Radians per degree. */
export const RAD = Math.PI / 180;

/** The central angle between two points, in radians. */
export function angulo(lon1: number, lat1: number, lon2: number, lat2: number): number {
  const haversine =
    Math.sin(((lat2 - lat1) * RAD) / 2) ** 2 +
    Math.cos(lat1 * RAD) * Math.cos(lat2 * RAD) * Math.sin(((lon2 - lon1) * RAD) / 2) ** 2;
  return 2 * Math.asin(Math.min(1, Math.sqrt(haversine)));
}
