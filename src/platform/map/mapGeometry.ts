import { clamp } from '@/rules/clamp';

export type LngLat = [lng: number, lat: number];
export type Bounds = [west: number, south: number, east: number, north: number];
export type MapCamera = { bounds: Bounds } | { center: LngLat; zoom: number };

export type Size = { width: number; height: number };

/** A centre on the Web Mercator square, from 0 to 1 each way, and a zoom. */
export type MapView = { x: number; y: number; zoom: number };

/** MapLibre's scale: at zoom 0 the world is this many points wide, whatever the size of the tiles. */
const WORLD_AT_ZOOM_0 = 512;
export const LAST_TILE_LEVEL = 19;

export const worldSize = (zoom: number) => WORLD_AT_ZOOM_0 * 2 ** zoom;

function project([lng, lat]: LngLat) {
  return { x: lng / 360 + 0.5, y: 0.5 - Math.asinh(Math.tan((lat * Math.PI) / 180)) / (2 * Math.PI) };
}

export function viewOf(camera: MapCamera, { width, height }: Size): MapView {
  if ('center' in camera) return { ...project(camera.center), zoom: camera.zoom };
  const [west, south, east, north] = camera.bounds;
  const from = project([west, north]);
  const to = project([east, south]);
  const world = Math.min(width / (to.x - from.x), height / (to.y - from.y));
  return { x: (from.x + to.x) / 2, y: (from.y + to.y) / 2, zoom: Math.log2(world / WORLD_AT_ZOOM_0) };
}

function toScreen({ x, y }: { x: number; y: number }, view: MapView, { width, height }: Size) {
  const world = worldSize(view.zoom);
  return { left: (x - view.x) * world + width / 2, top: (y - view.y) * world + height / 2 };
}

export const placeOnScreen = (point: LngLat, view: MapView, size: Size) =>
  toScreen(project(point), view, size);

/** The tiles that cover the view, each with its place in it. */
export function tilesInView(view: MapView, size: Size, tileSize: number) {
  const world = worldSize(view.zoom);
  const z = clamp(Math.round(Math.log2(world / tileSize)), 0, LAST_TILE_LEVEL);
  const count = 2 ** z;
  const indexes = (centre: number, length: number) => {
    const first = Math.max(0, Math.floor((centre - length / 2 / world) * count));
    const last = Math.min(count - 1, Math.floor((centre + length / 2 / world) * count));
    return Array.from({ length: last - first + 1 }, (_, offset) => first + offset);
  };

  return indexes(view.x, size.width).flatMap((x) =>
    indexes(view.y, size.height).map((y) => ({
      z,
      x,
      y,
      side: world / count,
      ...toScreen({ x: x / count, y: y / count }, view, size),
    })),
  );
}
