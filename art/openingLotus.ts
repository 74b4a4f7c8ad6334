import { cream, honey, jade, teal } from './palette';
import { lilyPad, lotus } from './scenes/plants';
import { at, faded, glow, type Picture, picture, ring } from './svg';

const FRAMES = 12;

const frame = (openness: number) =>
  picture(
    336,
    240,
    glow(168, 122, 166, honey, 0.6 * openness, 118),
    faded(0.5 * openness, ring(168, 206, 120 + 40 * openness, jade, 2, 29)),
    at(112, 206, { scale: 0.82, flip: true }, lilyPad(teal)),
    at(222, 208, { scale: 0.84 }, lilyPad(jade)),
    at(168, 194, { scale: 1.3 }, lotus(openness, '#dd8a6e', cream)),
  );

/** The watch switch: a bud in the first frame, in full bloom in the last. */
export const openingLotus = Object.fromEntries(
  Array.from({ length: FRAMES }, (_, index): [string, Picture] => [
    `frame-${String(index + 1).padStart(2, '0')}.webp`,
    frame(index / (FRAMES - 1)),
  ]),
);
