import { bronze, honey, jade, mint, pine, sunlight, teal, white } from '../../palette';
import { limb, resting } from '../../people/figures';
import { face, HAIR, hairBehind, SKINS } from '../../people/head';
import { at, down, glow, line, path } from '../../svg';
import { blossom, sprig } from '../plants';
import { backdrop, flanked, halo, scene } from '../props';

const { tan } = SKINS;

const mother = resting(tan, HAIR.black, 'waves');

export const prenatal = scene(
  backdrop('#f6dfcb', '#dfa588'),
  halo(600, 370, 290, down('#fffaf0', sunlight)),
  flanked(sprig('#7fa58a'), 680, 1.65),
  at(290, 760, { turn: -8, scale: 1.15 }, sprig(bronze)),
  at(910, 760, { turn: 8, scale: 1.15, flip: true }, sprig(bronze)),
  at(
    50,
    72,
    { scale: 0.91 },
    at(572, 168, { scale: 0.66, turn: 12 }, hairBehind(mother)),
    limb(tan.shade, [618, 292, 24], [650, 384, 20]),
    limb(tan.shade, [568, 210, 19], [562, 262, 22]),
    path('M494 290Q500 262 540 252H584Q630 262 640 300L620 360H500Z', tan.base),
    path(
      'M516 258L534 254Q560 330 604 258L620 264C640 300 676 326 654 372C760 400 770 530 680 574Q690 660 716 750H452C470 640 460 570 490 500C520 430 496 380 500 330Z',
      down(jade, teal, pine),
    ),
    glow(668, 470, 100, mint, 0.45),
    line('M508 384Q580 392 652 372', honey, 8),
    limb(tan.base, [508, 294, 26], [496, 430, 20], [604, 532, 13], [640, 544, 16], [682, 536, 8]),
    limb(tan.base, [668, 388, 14], [668, 404, 15], [636, 420, 12], [612, 422, 7]),
    at(572, 168, { scale: 0.66, turn: 12 }, face(mother), at(-66, -58, { scale: 0.66 }, blossom(white))),
    at(690, 478, { scale: 0.9 }, path('M0 20C-40-6-18-34 0-14C18-34 40-6 0 20Z', sunlight)),
  ),
);
