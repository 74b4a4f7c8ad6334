import { readFileSync } from 'node:fs';
import { geoArea, geoCentroid, geoContains } from 'd3-geo';
import type { Feature, FeatureCollection, MultiPolygon, Polygon, Position } from 'geojson';
import { poligonosDe } from '@/globe/geometry/porAnel';

export type Shape<P = unknown> = Feature<Polygon | MultiPolygon, P>;

export function readJson<T>(file: string): T {
  return JSON.parse(readFileSync(file, 'utf8'));
}

export const round = (x: number, decimals: number) => Number(x.toFixed(decimals));

export function collection<P>(features: Shape<P>[]): FeatureCollection<Polygon | MultiPolygon, P> {
  return { type: 'FeatureCollection', features };
}

export function polygon<P>(ring: Position[], properties: P): Shape<P> {
  return { type: 'Feature', properties, geometry: { type: 'Polygon', coordinates: [ring] } };
}

export function largestPolygon(shape: Shape): Polygon {
  return poligonosDe(shape)
    .map((coordinates): Polygon => ({ type: 'Polygon', coordinates }))
    .reduce((largest, next) => (geoArea(next) > geoArea(largest) ? next : largest));
}

/** The centroid of the main land or, where that falls outside it, the nearest point found inside. */
export function labelPoint(shape: Shape): { lx: number; ly: number } {
  const land = largestPolygon(shape);
  const [lon, lat] = geoCentroid(land);
  const stride = Math.sqrt(geoArea(land)) * (180 / Math.PI) * 0.02;
  for (let step = 0; step < 2000; step++) {
    const reach = stride * Math.sqrt(step) * 4;
    const lx = round(lon + reach * Math.cos(step), stride < 0.01 ? 4 : 2);
    const ly = round(lat + reach * Math.sin(step), stride < 0.01 ? 4 : 2);
    if (geoContains(land, [lx, ly])) return { lx, ly };
  }
  throw new Error(`No label point inside ${JSON.stringify(shape.properties)}`);
}
