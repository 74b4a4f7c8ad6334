import { clay, cream, pine, sand, white } from '../../palette';
import { limb, resting } from '../../people/figures';
import { HAIR, head, SKINS } from '../../people/head';
import { at, down, path, times } from '../../svg';
import { blossom, frond } from '../plants';
import { backdrop, candle, flanked, ground, halo, oilBottle, scene, shadow } from '../props';

const { olive } = SKINS;

export const relaxation = scene(
  backdrop('#1b7d72', pine),
  halo(600, 340, 270, down('#f8dfb4', clay)),
  flanked(frond('#0b3f3a'), 620, 1.25),
  ground(530, cream, sand, clay),
  shadow(600, 536, 300),
  path('M390 520C380 400 470 372 600 372S820 400 810 520Z', down(olive.base, olive.shade)),
  limb(olive.shade, [440, 450, 54], [366, 506, 42]),
  limb(olive.shade, [760, 450, 54], [834, 506, 42]),
  limb(olive.shade, [834, 506, 42], [560, 492, 26]),
  at(
    596,
    342,
    { scale: 1.42, turn: -17 },
    head(resting(olive, HAIR.brown, 'bun')),
    at(66, -62, { scale: 0.66 }, blossom(white)),
  ),
  limb(olive.base, [366, 508, 42], [450, 510, 39], [630, 510, 25], [690, 504, 27]),
  times(4, (finger) =>
    limb(olive.base, [696, 487 + finger * 12, 9], [764 - Math.abs(finger - 1) * 8, 490 + finger * 16, 7]),
  ),
  at(210, 570, {}, candle(120)),
  at(128, 590, { scale: 0.85 }, candle(70)),
  at(980, 575, { scale: 1.1 }, oilBottle),
  at(1070, 570, { scale: 0.8 }, blossom(white)),
);
