import { createHash } from 'node:crypto';

/** A colour, spread evenly among its neighbours, or a colour at a given offset from 0 to 1. */
type Stop = string | readonly [offset: number, colour: string];

export interface Picture {
  width: number;
  height: number;
  svg: string;
}

const definitions = new Map<string, string>();

/** Ids come from the content, so a paint can be written where it is used and is still defined once. */
function define(tag: string, attributes: string, content: string): string {
  const id = `d${createHash('sha1').update(`${tag}${attributes}${content}`).digest('hex').slice(0, 10)}`;
  definitions.set(id, `<${tag} id="${id}" ${attributes}>${content}</${tag}>`);
  return `url(#${id})`;
}

function definitionsUsedBy(markup: string, found = new Map<string, string>()): Map<string, string> {
  for (const [, id = ''] of markup.matchAll(/url\(#(\w+)\)/g)) {
    const definition = definitions.get(id);
    if (!definition || found.has(id)) continue;
    found.set(id, definition);
    definitionsUsedBy(definition, found);
  }
  return found;
}

export function picture(width: number, height: number, ...layers: string[]): Picture {
  const body = layers.join('');
  const defs = [...definitionsUsedBy(body).values()].join('');
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" stroke-linecap="round" stroke-linejoin="round"><defs>${defs}</defs>${body}</svg>`;
  return { width, height, svg };
}

const stopsOf = (stops: Stop[]) =>
  stops
    .map((stop, index) => (typeof stop === 'string' ? [index / (stops.length - 1), stop] : stop))
    .map(([offset, colour]) => `<stop offset="${offset}" stop-color="${colour}"/>`)
    .join('');

const linear = (x: number, y: number, stops: Stop[]) =>
  define('linearGradient', `x2="${x}" y2="${y}"`, stopsOf(stops));
export const down = (...stops: Stop[]) => linear(0, 1, stops);
export const across = (...stops: Stop[]) => linear(1, 0, stops);
export const diagonal = (...stops: Stop[]) => linear(1, 1, stops);
/** The shading of a round body lit from the upper left. */
export const rounded = (...stops: Stop[]) =>
  define('radialGradient', 'cx=".36" cy=".25" r=".85"', stopsOf(stops));
export const pattern = (width: number, height: number, tile: string) =>
  define('pattern', `width="${width}" height="${height}" patternUnits="userSpaceOnUse"`, tile);

export const path = (d: string, fill: string) => `<path d="${d}" fill="${fill}"/>`;
export const line = (d: string, stroke: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${width}"/>`;
export const rect = (x: number, y: number, width: number, height: number, fill: string, radius = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;
export const ellipse = (x: number, y: number, rx: number, ry: number, fill: string) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"/>`;
export const circle = (x: number, y: number, radius: number, fill: string) =>
  ellipse(x, y, radius, radius, fill);
export const ring = (x: number, y: number, rx: number, stroke: string, width: number, ry = rx) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="none" stroke="${stroke}" stroke-width="${width}"/>`;

/** A pool of light or shade that fades to nothing at its edge. */
export function glow(x: number, y: number, rx: number, colour: string, strength = 1, ry = rx): string {
  const stops = times(9, (step) => {
    const opacity = (strength * (1 + Math.cos((step / 8) * Math.PI))) / 2;
    return `<stop offset="${step / 8}" stop-color="${colour}" stop-opacity="${opacity}"/>`;
  });
  return ellipse(x, y, rx, ry, define('radialGradient', '', stops));
}

interface Placement {
  scale?: number;
  turn?: number;
  flip?: boolean;
}

export const at = (
  x: number,
  y: number,
  { scale = 1, turn = 0, flip = false }: Placement,
  ...layers: string[]
) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${flip ? -scale : scale} ${scale})">${layers.join('')}</g>`;
/** The layers and their reflection about x = 0. */
export const mirrored = (...layers: string[]) => at(0, 0, { flip: true }, ...layers) + layers.join('');
export const faded = (opacity: number, ...layers: string[]) =>
  `<g opacity="${opacity}">${layers.join('')}</g>`;
export const clipped = (d: string, ...layers: string[]) =>
  `<g clip-path="${define('clipPath', '', `<path d="${d}"/>`)}">${layers.join('')}</g>`;

const EVERYWHERE = 'x="-2000" y="-2000" width="4000" height="4000"';

/** The layers with everything that `holes` paints in black cut away. */
export const pierced = (holes: string, ...layers: string[]) =>
  `<g mask="${define('mask', `maskUnits="userSpaceOnUse" ${EVERYWHERE}`, `<rect ${EVERYWHERE} fill="#fff"/>${holes}`)}">${layers.join('')}</g>`;
export const blurred = (radius: number, ...layers: string[]) =>
  `<g filter="${define('filter', 'x="-50%" y="-50%" width="200%" height="200%"', `<feGaussianBlur stdDeviation="${radius}"/>`)}">${layers.join('')}</g>`;

export const times = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

/** Looks random, from 0 to 1, but is the same on every run, so rendering again changes no file. */
export function scatter(seed: number): number {
  const wave = Math.sin(seed * seed * 12.9898 + seed * 78.233 + 4.1) * 43758.5453;
  return wave - Math.floor(wave);
}
