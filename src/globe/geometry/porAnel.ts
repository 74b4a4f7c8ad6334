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

/** Lets a ring run on past ±180°, so that interpolation and triangulation take the short way. */
export function desenrolar(anel: Position[]): Position[] {
  const salto = (i: number) => (i === 0 ? 0 : anel[i]![0]! - anel[i - 1]![0]!);
  if (anel.every((_, i) => Math.abs(salto(i)) <= 180)) return anel;
  let desvio = 0;
  return anel.map((ponto, i) => {
    if (Math.abs(salto(i)) > 180) desvio -= 360 * Math.sign(salto(i));
    return [ponto[0]! + desvio, ponto[1]!];
  });
}

export function porAnel(formas: readonly Forma[], receber: (aneis: Position[][]) => void): void {
  for (const forma of formas) {
    for (const aneis of poligonosDe(forma)) receber(aneis.map(desenrolar));
  }
}
