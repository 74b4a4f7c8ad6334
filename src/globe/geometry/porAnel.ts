import type { Feature, Geometry, Position } from 'geojson';

export type Forma = Feature<Geometry | null, unknown> | Geometry | null | undefined;

/** The polygons of a shape as lists of rings; each line counts as a polygon of one ring. */
export function poligonosDe(forma: Forma): Position[][][] {
  const geometria = forma?.type === 'Feature' ? forma.geometry : forma;
  switch (geometria?.type) {
    case 'Polygon':
      return [geometria.coordinates];
    case 'MultiPolygon':
      return geometria.coordinates;
    case 'LineString':
      return [[geometria.coordinates]];
    case 'MultiLineString':
      return geometria.coordinates.map((linha) => [linha]);
    default:
      return [];
  }
}

/** A ring as a flat list of degrees. It runs on past ±180°, so that lines and triangles take the short way. */
export function desenrolar(anel: readonly Position[]): number[] {
  const graus: number[] = [];
  let anterior = anel[0]?.[0] ?? 0;
  let desvio = 0;
  for (let i = 0; i < anel.length; i++) {
    const ponto = anel[i]!;
    const lon = ponto[0]!;
    if (lon - anterior > 180) desvio -= 360;
    if (anterior - lon > 180) desvio += 360;
    anterior = lon;
    graus.push(lon + desvio, ponto[1]!);
  }
  return graus;
}
