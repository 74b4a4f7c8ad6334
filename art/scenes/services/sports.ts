import { honey, jade, night, pine, sunlight, teal, umber, white } from '../../palette';
import { limb } from '../../people/figures';
import { HAIR, SKINS } from '../../people/head';
import { at, down, line, path } from '../../svg';
import { backdrop, birds, cloud, halo, scene, shadow } from '../props';

const { brown } = SKINS;

const runner = [
  limb(brown.shade, [34, -128, 19], [94, -80, 15], [150, -130, 10], [158, -140, 14]),
  limb(brown.shade, [-14, 20, 34], [-92, 142, 21], [-136, 146, 21], [-236, 140, 10]),
  limb(white, [-240, 138, 16], [-262, 188, 9]),
  limb(night, [-12, 14, 38], [-42, 70, 33]),
  limb(brown.base, [0, 16, 35], [142, 52, 22], [136, 104, 21], [112, 208, 10]),
  limb(white, [110, 214, 16], [162, 230, 9]),
  limb('#16413c', [-6, 12, 39], [60, 31, 33]),
  limb(brown.shade, [44, -184, 15], [30, -146, 17]),
  path('M-6-150Q26-160 62-138C74-100 42-50 34 2Q-4 10-42-8C-26-60-28-110-6-150Z', down(jade, teal)),
  limb(brown.base, [6, -128, 21], [-72, -96, 15], [-54, -26, 10], [-50, -16, 14]),
  path('M30-232C-10-262-24-210-74-222C-44-176 0-204 24-208Z', HAIR.black),
  path('M24-226Q60-250 82-220L84-206 92-194 84-190Q84-166 68-166Q36-172 26-194Z', brown.base),
  path('M82-220C74-258 14-250 16-206Q20-186 36-182L46-204Q64-206 82-220Z', HAIR.black),
  line('M78-224Q52-222 26-200', honey, 6),
  line('M68-203h7', HAIR.black, 3),
].join('');

export const sports = scene(
  backdrop('#8ccbbd', sunlight, honey, honey),
  halo(610, 340, 235, down('#fffaf0', sunlight)),
  at(190, 170, {}, cloud()),
  at(1010, 230, { scale: 0.8 }, cloud()),
  path('M0 400Q140 320 330 430T760 450Q980 330 1200 380V750H0Z', '#7db5a0'),
  path('M0 480Q200 420 460 490T1200 450V750H0Z', down('#2f8f7c', pine)),
  path('M0 560Q600 490 1200 540V750H0Z', down('#c9805c', umber)),
  line('M0 590Q600 512 1200 566M0 650Q600 556 1200 618M0 736Q600 626 1200 694', '#f9f2e7aa', 5),
  line('M250 270H420M190 320H390M280 370H410', '#ffffffaa', 7),
  shadow(600, 612, 220),
  at(630, 372, { scale: 0.96 }, runner),
  at(930, 130, {}, birds(teal)),
);
