/*
 * Sets the table under a flowering arch between two orange trees. The arch is a plain line with
 * leaves and blossoms swung round its centre, and flower beds fill the front corners.
 */
import { cream, pine, sunlight, teal, white } from '../../palette';
import { at, circle, line, scatter, times } from '../../svg';
import { blossom, bush, leaf, tree } from '../plants';
import { BRONZE_RUNNER, backdrop, centreTable, ground, scene, sun } from '../props';

/**
 * The seed shifts the numbers passed to scatter, so the two beds, with seeds 1 and 12, are
 * arranged differently. Adding 30 keeps the heights from following the sideways positions.
 */
const flowerBed = (count: number, seed: number) =>
  times(count, (index) =>
    at(
      (scatter(index + seed) - 0.5) * 220,
      -30 - scatter(index + seed + 30) * 100,
      { scale: 0.3 + scatter(index) * 0.16, turn: index * 20 },
      blossom(index % 2 ? white : '#f0a58e'),
    ),
  );

/**
 * Steps of 2.4 radians, close to the golden angle, spread the fruit without visible rows. Fruit 0
 * sits 34 to the right of the crown's centre at y = -268, so this must follow the shape of tree.
 */
const orangeTree =
  tree('#2f7a5c', '#4d9a68') +
  times(9, (fruit) =>
    circle(
      Math.cos(fruit * 2.4) * (34 + fruit * 9),
      -268 + Math.sin(fruit * 2.4) * (26 + fruit * 5),
      9,
      '#f0a63e',
    ),
  );

/**
 * Leaves run from -100 to 98 degrees and blossoms from -96 to 96, both about (600, 350), which
 * roughly matches the arch line.
 */
export const garden = scene(
  backdrop('#b5ded2', sunlight, cream),
  sun(600, 280, 56),
  times(12, (shrub) => circle(shrub * 110, 450 + scatter(shrub) * 40, 90, '#8dbb94')),
  ground(490, '#8fb869', '#2f6b48'),
  at(130, 540, { scale: 1.2 }, orangeTree),
  at(1080, 540, { scale: 1.1, flip: true }, orangeTree),
  line('M330 570V340a270 250 0 0 1 540 0V570', cream, 16),
  times(46, (index) =>
    at(
      600,
      350,
      { turn: index * 4.4 - 100 },
      at(0, -264, { turn: index * 137, scale: 0.6 }, leaf(index % 2 ? teal : '#4d9a68')),
    ),
  ),
  times(17, (index) =>
    at(
      600,
      350,
      { turn: index * 12 - 96 },
      at(
        0,
        -250 - scatter(index) * 34,
        { scale: 0.34 + scatter(index + 3) * 0.16 },
        blossom(index % 3 ? '#ec9483' : white),
      ),
    ),
  ),
  centreTable(BRONZE_RUNNER),
  at(150, 740, { scale: 1.25 }, bush(pine, teal), flowerBed(8, 1)),
  at(1050, 750, { scale: 1.25 }, bush(pine, teal), flowerBed(8, 12)),
);
