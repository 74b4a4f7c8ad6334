import { readFileSync } from 'node:fs';
import { geoArea, geoCentroid, geoContains } from 'd3-geo';
import type { Feature, FeatureCollection, MultiPolygon, Polygon, Position } from 'geojson';
import type { Alcance } from '@/globe/data/nomes';
import { poligonosDe } from '@/globe/geometry/porAnel';
import { RAD } from '@/rules/places/esfera';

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

/** The way from a point to the shape's nearest edge due north, south, east and west, or `beyond` where there is none. */
export function reachFrom(shape: Shape, lon: number, lat: number, beyond = 0): Alcance {
  const onMeridian: number[] = [];
  const onParallel: number[] = [];
  for (const ring of poligonosDe(shape).flat()) {
    ring.forEach(([x1 = 0, y1 = 0], i) => {
      const [x0 = 0, y0 = 0] = ring.at(i - 1) ?? [];
      if (x0 < lon !== x1 < lon) onMeridian.push(y0 + ((lon - x0) * (y1 - y0)) / (x1 - x0) - lat);
      if (y0 < lat !== y1 < lat) onParallel.push(x0 + ((lat - y0) * (x1 - x0)) / (y1 - y0) - lon);
    });
  }

  function nearest(crossings: number[], scale: number) {
    const ahead = crossings.map((degrees) => degrees * scale).filter((way) => way >= 0);
    return ahead.length > 0 ? round(Math.min(...ahead), 4) : beyond;
  }
  const east = RAD * Math.cos(lat * RAD);
  return [
    nearest(onMeridian, RAD),
    nearest(onMeridian, -RAD),
    nearest(onParallel, east),
    nearest(onParallel, -east),
  ];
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
