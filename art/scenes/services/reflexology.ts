import { cream, pine, white } from '../../palette';
import { limb } from '../../people/figures';
import { SKINS } from '../../people/head';
import { at, circle, clipped, ellipse, mirrored, path, rect, ring, rounded } from '../../svg';
import { blossom, frond } from '../plants';
import { backdrop, flanked, halo, scene } from '../props';

const { fair, olive } = SKINS;

const SOLE =
  'M-62-150C-20-176 60-150 80-100C96-50 70 20 62 90C60 140 62 200 4 204C-50 204-56 150-46 100C-36 50-28 20-48-20C-76-60-90-124-62-150Z';
const TOES = [
  [-48, -192, 31],
  [5, -194, 19],
  [41, -178, 17],
  [68, -154, 15],
  [87, -123, 13],
] as const;

const foot = [
  ...TOES.map(
    ([x, y, size]) =>
      limb(olive.shade, [x, y, size * 0.8], [x * 0.8, y + 50, size * 0.7]) +
      ellipse(x, y, size, size * 1.22, olive.base) +
      circle(x, y - 2, size * 0.36, cream),
  ),
  path(SOLE, rounded(fair.base, olive.base, olive.shade)),
  clipped(
    SOLE,
    path('M-100-124Q0-150 100-84V-44Q0-84-100-66Z', '#22a39288'),
    ellipse(6, 162, 70, 44, '#b9795c99'),
    ellipse(-36, -4, 46, 38, '#cf9a36aa'),
    rect(-14, 56, 60, 42, '#f9f2e799', 21),
  ),
  ...[
    [0, -96],
    [40, -8],
    [6, 160],
  ].map(([x = 0, y = 0]) => circle(x, y, 8, white) + ring(x, y, 18, '#ffffffaa', 2.5)),
].join('');

export const reflexology = scene(
  backdrop('#c9dcc0', '#6f9f86'),
  flanked(frond('#3f7f68'), 700, 1.4),
  halo(600, 360, 305, rounded('#1f9082', pine)),
  at(600, 378, { scale: 1.08 }, mirrored(at(108, 0, { turn: 6 }, foot))),
  at(340, 530, {}, blossom(white)),
  at(884, 190, { scale: 0.8 }, blossom(white)),
);
