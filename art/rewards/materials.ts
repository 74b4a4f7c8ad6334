import { cream, gold, honey, jade, pine, sand, sunlight, teal, white } from '../palette';
import { at, blurred, diagonal, faded, path, picture } from '../svg';

export const GOLD = diagonal(sunlight, [0.3, honey], [0.7, gold], '#b07a22');
export const DARK_GOLD = diagonal(gold, '#8f5f18');
export const ENAMEL = diagonal('#3cc0aa', [0.4, jade], teal);
export const DARK_ENAMEL = diagonal('#17796f', pine);
export const PAPER = diagonal(white, cream, sand);
export const WOOD = diagonal('#cf8f68', '#a5643f', '#7a4529');
/** Keeps pale paper apart from the light canvas. */
export const PAPER_EDGE = '#c4a985';

export const sparkle = (x: number, y: number, scale: number, fill = honey) =>
  at(x, y, { scale }, path('M0-14Q2-2 14 0Q2 2 0 14Q-2 2-14 0Q-2-2 0-14Z', fill));

/** A reward is drawn around the origin, within 120 on every side, and casts a soft shadow. */
export function reward(turn: number, ...layers: string[]) {
  const drawing = at(0, 0, { turn }, ...layers);
  const silhouette = drawing.replace(/(fill|stroke)="(?!none)[^"]+"/g, '$1="#1c130a"');
  return picture(
    448,
    448,
    at(224, 220, { scale: 1.75 }, faded(0.26, blurred(3.5, at(0, 5, {}, silhouette))), drawing),
  );
}
