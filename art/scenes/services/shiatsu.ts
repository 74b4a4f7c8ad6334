import { cocoa, gold, honey, jade, night, pine, sand, sunlight, teal, umber, white } from '../../palette';
import { client, limb, resting, therapist } from '../../people/figures';
import { HAIR, SKINS } from '../../people/head';
import { at, circle, clipped, down, line, path, rect, ring, times } from '../../svg';
import { blossom } from '../plants';
import { backdrop, ground, lantern, scene, shadow } from '../props';

const { fair, tan } = SKINS;

const kneeling = therapist(resting(tan, HAIR.black, 'topKnot', true), pine);
const WINDOW = 'M370 290a230 230 0 1 0 460 0a230 230 0 1 0-460 0';
const screen =
  rect(0, 0, 240, 520, down('#fffaf0', '#f3dfb9')) +
  times(4, (bar) => rect(bar * 78, 0, 6, 520, umber)) +
  times(6, (bar) => rect(0, bar * 102, 240, 5, umber));

export const shiatsu = scene(
  backdrop('#d9b98f', '#c2966b'),
  clipped(
    WINDOW,
    backdrop('#bfe0d2', sunlight, honey),
    circle(720, 220, 52, '#d9775c'),
    path('M340 440L480 290Q500 272 520 290L620 390 720 330 860 440V540H340Z', '#8dbba8'),
    line('M370 200Q440 190 500 110M436 176L486 196', cocoa, 6),
    ...[
      [410, 186],
      [462, 150],
      [500, 112],
      [486, 196],
    ].map(([x = 0, y = 0]) => at(x, y, { scale: 0.34 }, blossom('#f7c9bd'))),
  ),
  ring(600, 290, 232, cocoa, 14),
  screen,
  at(960, 0, {}, screen),
  ground(516, '#b5b47c', '#6f7d4c'),
  line('M0 518H1200M250 520L110 750M950 520L1090 750M0 660H1200', '#33502f', 7),
  shadow(620, 566, 440),
  at(
    630,
    524,
    { scale: 1.12 },
    kneeling.body,
    limb(night, [0, -30, 50], [70, -20, 34]),
    rect(-310, -2, 600, 50, down(white, sand), 24),
    client(resting(fair, HAIR.brown, 'lowBun'), down(jade, teal), gold),
    kneeling.arms,
  ),
  at(1040, 590, {}, lantern),
);
