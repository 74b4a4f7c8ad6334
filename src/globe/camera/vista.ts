import { clamp } from '@/rules/clamp';
import { RAD } from '@/rules/places/esfera';
import { GLOBO, type LonLat, normLon } from '../globo';

/** Where the globe is turned to. At zoom 1 its radius is about `GLOBO.R` points. */
export interface Vista extends LonLat {
  zoom: number;
}

export const VISTA_INICIAL: Readonly<Vista> = { lon: -14, lat: 30, zoom: 1 };

export const ZOOM_MIN = 0.85;
export const ZOOM_MAX = 220;
const LAT_MAX = 89;

/** A view counts as still once it has not moved for longer than this. */
export const PARADO_MS = 160;

const AMORTECER_PINCA = 0.9;

// A fling, in points per millisecond.
const LARGAR_MIN = 0.25;
const LARGAR_MAX = 1.8;
const REPOUSO = 0.01;
const RESTA_POR_SEGUNDO = 0.0022;

export interface Inercia {
  vx: number;
  vy: number;
}

export const limitarLat = (lat: number) => clamp(lat, -LAT_MAX, LAT_MAX);
export const limitarZoom = (zoom: number) => clamp(zoom, ZOOM_MIN, ZOOM_MAX);

const grausPorPonto = (zoom: number) => 1 / (GLOBO.R * zoom * RAD);

/** The time to advance by: capped, so that a stalled frame does not throw the globe far. */
export function passoDoQuadro(agora: number, anterior: number): number {
  return anterior === 0 ? 16 : Math.min(64, agora - anterior);
}

/** Moves the surface with the finger. */
export function arrastarVista(vista: Vista, dx: number, dy: number, latMax = LAT_MAX): void {
  const k = grausPorPonto(vista.zoom);
  vista.lon = normLon(vista.lon - (dx * k) / Math.max(0.2, Math.cos(vista.lat * RAD)));
  vista.lat = clamp(vista.lat + dy * k, -latMax, latMax);
}

export function apertarVista(vista: Vista, fator: number, zoomMax = ZOOM_MAX): void {
  vista.zoom = clamp(vista.zoom * (1 + (fator - 1) * AMORTECER_PINCA), ZOOM_MIN, zoomMax);
}

export function inerciaAoLargar(vx: number, vy: number): Inercia | null {
  if (Math.hypot(vx, vy) <= LARGAR_MIN) return null;
  return { vx: clamp(vx, -LARGAR_MAX, LARGAR_MAX), vy: clamp(vy, -LARGAR_MAX, LARGAR_MAX) };
}

/** False once the fling has died out. */
export function avancarInercia(inercia: Inercia, vista: Vista, dt: number, latMax = LAT_MAX): boolean {
  const k = grausPorPonto(vista.zoom);
  vista.lon = normLon(vista.lon - inercia.vx * dt * k);
  vista.lat = clamp(vista.lat + inercia.vy * dt * k, -latMax, latMax);
  const resta = RESTA_POR_SEGUNDO ** (dt / 1000);
  inercia.vx *= resta;
  inercia.vy *= resta;
  return Math.hypot(inercia.vx, inercia.vy) >= REPOUSO;
}

export const anelDoZoom = (zoom: number) => clamp((1.35 - zoom) / 0.35, 0, 1);
export const haloDoZoom = (zoom: number) => clamp((1.6 - zoom) / 0.5, 0, 1);
