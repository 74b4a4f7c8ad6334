import { clamp } from '@/rules/clamp';
import { angulo, RAD } from '@/rules/places/esfera';
import { GLOBO, normLon } from '../globo';
import { limitarLat, limitarZoom, type Vista } from './vista';

/** Base durations of a short flight: after a tap, and after a zoom button. */
export const VOO_MS = 600;
export const BOTAO_MS = 320;
const VOO_POR_DOBRO_MS = 220;
const VOO_MAX_MS = 1100;

const CURTO_REDUZIDO_MS = 200;
const LONGO_REDUZIDO_MS = 280;
const QUASE_ZERO = 0.000001;

export interface Voo {
  de: Vista;
  para: Vista;
  /** The frame time of the first step; -1 until then. */
  t0: number;
  ms: number;
  /** The logarithm of the zoom that a long flight sags towards; null for a short one. */
  lzm: number | null;
  /** The central angle flown; 0 for a short flight. */
  w: number;
}

/** A flight along the great circle, which backs out far enough to keep both ends in sight. */
export function vooLongo(de: Vista, destino: Vista, reduzido: boolean): Voo {
  const para = { lon: normLon(destino.lon), lat: limitarLat(destino.lat), zoom: limitarZoom(destino.zoom) };
  const w = angulo(de.lon, de.lat, destino.lon, destino.lat);
  const zoomDasPontas = Math.min(de.zoom, para.zoom);
  const zoomQueAbarca = limitarZoom(100 / (GLOBO.R * Math.max(Math.sin(Math.min(w, 1.5)), QUASE_ZERO)));
  const caminho = w * GLOBO.R * zoomDasPontas;
  const ms =
    520 +
    160 * Math.abs(Math.log2(para.zoom / de.zoom)) +
    260 * Math.log2(1 + caminho / 120) +
    (zoomQueAbarca < zoomDasPontas ? 260 : 0);
  return {
    de: { ...de },
    para,
    t0: -1,
    ms: reduzido ? LONGO_REDUZIDO_MS : clamp(ms, 560, 1700),
    lzm: Math.log(Math.min(zoomDasPontas, zoomQueAbarca)),
    w,
  };
}

export function vooCurto(de: Vista, para: Vista, base: number, reduzido: boolean): Voo {
  const dobros = Math.abs(Math.log2(Math.max(para.zoom, QUASE_ZERO) / Math.max(de.zoom, QUASE_ZERO)));
  const ms = Math.min(Math.max(base, VOO_MAX_MS), base + VOO_POR_DOBRO_MS * dobros);
  return {
    de: { ...de },
    para,
    t0: -1,
    ms: reduzido ? Math.min(ms, CURTO_REDUZIDO_MS) : ms,
    lzm: null,
    w: 0,
  };
}

function peloCirculoMaximo({ de, para, w }: Voo, e: number, vista: Vista): void {
  const pesoDe = Math.sin((1 - e) * w) / Math.sin(w);
  const pesoPara = Math.sin(e * w) / Math.sin(w);
  const paraleloDe = pesoDe * Math.cos(de.lat * RAD);
  const paraleloPara = pesoPara * Math.cos(para.lat * RAD);
  const x = paraleloDe * Math.sin(de.lon * RAD) + paraleloPara * Math.sin(para.lon * RAD);
  const y = pesoDe * Math.sin(de.lat * RAD) + pesoPara * Math.sin(para.lat * RAD);
  const z = paraleloDe * Math.cos(de.lon * RAD) + paraleloPara * Math.cos(para.lon * RAD);
  vista.lon = normLon(Math.atan2(x, z) / RAD);
  vista.lat = limitarLat(Math.atan2(y, Math.hypot(x, z)) / RAD);
}

/** Moves the view to where the flight is at frame time `agora`. True on arrival. */
export function avancarVoo(voo: Voo, agora: number, vista: Vista): boolean {
  if (voo.t0 < 0) voo.t0 = agora;
  const { de, para, w, lzm } = voo;
  const p = voo.ms > 0 ? (agora - voo.t0) / voo.ms : 1;
  if (p >= 1) {
    // Set outright: rounding would leave a target of zoom 40 just short of that threshold.
    vista.lon = normLon(para.lon);
    vista.lat = para.lat;
    vista.zoom = para.zoom;
    return true;
  }

  const e = 0.5 - 0.5 * Math.cos(Math.PI * p);
  if (w > QUASE_ZERO && Math.sin(w) > QUASE_ZERO) {
    peloCirculoMaximo(voo, e, vista);
  } else {
    vista.lon = normLon(de.lon + normLon(para.lon - de.lon) * e);
    vista.lat = de.lat + (para.lat - de.lat) * e;
  }
  const lz0 = Math.log(de.zoom);
  const lz1 = Math.log(para.zoom);
  vista.zoom = Math.exp(
    lzm === null ? lz0 + (lz1 - lz0) * e : (1 - e) ** 2 * lz0 + 2 * e * (1 - e) * lzm + e ** 2 * lz1,
  );
  return false;
}
