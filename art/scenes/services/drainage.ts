import { mint, moss, pine, sunlight, teal, white } from '../../palette';
import {
  across,
  at,
  circle,
  down,
  ellipse,
  faded,
  glow,
  line,
  path,
  rect,
  ring,
  rounded,
  times,
} from '../../svg';
import { bamboo, blossom, lilyPad, lotus } from '../plants';
import { backdrop, ground, scene } from '../props';

export const drainage = scene(
  backdrop('#d7eddc', '#7cc4b0', teal),
  glow(600, 220, 460, sunlight, 0.8),
  faded(
    0.3,
    ...[70, 250, 930, 1040].map((x, index) =>
      at(x, 620 + index * 30, { turn: index * 2 - 3, scale: 0.85 }, bamboo(teal)),
    ),
  ),
  ground(490, '#3fae9a', pine),
  times(4, (ripple) => ring(600, 570, 260 + ripple * 84, '#ffffff38', 3, 34 + ripple * 20)),
  at(1140, 760, { turn: -3 }, bamboo(teal)),
  rect(860, 150, 50, 400, across('#c8c078', moss), 10),
  path('M380 420Q390 580 600 584Q810 580 820 420Z', rounded('#6c7c76', '#2e3936', '#1a2421')),
  ellipse(600, 420, 220, 46, '#87968f'),
  ellipse(600, 422, 196, 35, down(teal, mint)),
  times(3, (ripple) => ring(580, 422, 34 + ripple * 44, '#ffffff99', 2.5, 6 + ripple * 8)),
  at(
    640,
    214,
    { turn: -10 },
    rect(0, -27, 350, 54, down('#e3d78f', '#8d9a48'), 10),
    line('M120-27V27M290-27V27', '#6b7d36', 7),
    ellipse(2, 0, 17, 27, '#e9e0a8'),
    ellipse(2, 0, 10, 19, '#5b6428'),
  ),
  path('M644 214C580 220 570 300 570 422H590C590 310 600 240 644 232Z', down('#ffffff', '#bdf3e6')),
  times(5, (drop) => circle(528 + drop * 27, 398 - (drop % 2) * 26, 5, white)),
  at(290, 560, { scale: 1.3 }, lilyPad('#4d9a5c')),
  at(290, 556, { scale: 0.95 }, lotus()),
  at(950, 610, {}, lilyPad('#4d9a5c')),
  at(716, 410, { scale: 0.62 }, blossom(white)),
);
