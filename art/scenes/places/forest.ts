/*
 * Builds a forest in which depth comes from three rows of trunks, each wider and darker than the
 * one behind. Ground, canopy, light beams and ferns are layered over them, with the table in the
 * middle.
 */
import { honey, night, pine, sunlight, teal } from '../../palette';
import { at, circle, down, glow, mirrored, path, scatter, times } from '../../svg';
import { frond, leaf } from '../plants';
import { BRONZE_RUNNER, backdrop, centreTable, motes, scene } from '../props';

/**
 * Every second trunk in a row is flipped, so its branch points the other way. The foot spreads to
 * 1.6 times the width: 32 to each side for a width of 20.
 */
const trunks = (colour: string, width: number, ...xs: number[]) =>
  xs
    .map((x, index) =>
      at(
        x,
        0,
        { flip: index % 2 === 1 },
        path(
          `M${-width * 1.6} 600Q${-width} 540 ${-width * 0.7} 0H${width * 0.7}L${width * 0.8} 200L${width + 80} 60h16L${width * 0.85} 260Q${width} 540 ${width * 1.6} 600Z`,
          colour,
        ),
      ),
    )
    .join('');

/**
 * Canopy and leaves hang lower towards the sides, the leaves from y = 40 in the middle to 108 at
 * the left edge. The ferns are mirrored inside a group at x = 600, so -520 puts them at 80 and
 * 1120.
 */
export const forest = scene(
  backdrop(teal, '#6fb596', teal),
  glow(600, 260, 460, sunlight, 0.9),
  trunks('#7fb79a', 12, 350, 470, 760, 870),
  trunks('#35806c', 20, 250, 960, 30, 1180),
  path('M0 520Q600 470 1200 520V750H0Z', down('#5f9a5c', night)),
  trunks('#123b37', 38, 130, 1080),
  times(14, (clump) => circle(clump * 92, scatter(clump) * 30 - 20 + Math.abs(clump - 6.5) * 9, 84, pine)),
  times(40, (index) =>
    at(
      index * 31,
      40 + Math.abs(index - 20) * 3.4,
      { turn: 130 + scatter(index) * 100, scale: 0.62 },
      leaf(index % 3 ? pine : teal),
    ),
  ),
  times(4, (ray) =>
    at(
      720,
      -60,
      { turn: ray * 11 - 6 },
      path('M-8 0L-44 680H44L8 0Z', down('#fff0c400', '#fff0c450', '#fff0c400')),
    ),
  ),
  glow(600, 590, 380, honey, 0.5, 70),
  centreTable(BRONZE_RUNNER),
  at(
    600,
    780,
    {},
    mirrored(
      times(3, (index) =>
        at(-520, 0, { turn: index * 30 - 20, scale: 0.7 }, frond(index % 2 ? '#2f8f72' : teal)),
      ),
    ),
  ),
  motes(24, 1200, 560),
);
