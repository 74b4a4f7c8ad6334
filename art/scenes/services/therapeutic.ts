import { bronze, cocoa, gold, pine, sand, sunlight, teal, white } from '../../palette';
import { hand, limb } from '../../people/figures';
import { HAIR, SKINS } from '../../people/head';
import {
  across,
  at,
  blurred,
  circle,
  down,
  ellipse,
  faded,
  glow,
  line,
  mirrored,
  path,
  rect,
  times,
} from '../../svg';
import { blossom, sprig } from '../plants';
import { backdrop, flanked, scene } from '../props';

const { fair, tan } = SKINS;

const BACK =
  'M-36-190Q-38-142-90-128C-150-116-176-100-168-50L-134 20C-124 90-104 130-106 180L-130 300H130L106 180C104 130 124 90 134 20L168-50C176-100 150-116 90-128Q38-142 36-190Z';

export const therapeutic = scene(
  backdrop('#e9c9a6', bronze),
  flanked(sprig(teal), 660, 1.6),
  at(
    600,
    372,
    {},
    blurred(18, rect(-280, -420, 580, 900, '#4a2c1d66')),
    rect(-280, -420, 560, 900, across(pine, '#1b8578', '#1b8578', pine), 60),
    rect(-150, -340, 300, 180, down(white, sand), 70),
    mirrored(limb(fair.shade, [142, -72, 42], [186, 110, 31], [196, 300, 22])),
    path(BACK, across(fair.shade, [0.22, fair.base], [0.78, fair.base], fair.shade)),
    glow(0, -20, 130, sunlight, 0.7, 190),
    times(8, (vertebra) => circle(0, vertebra * 34 - 110, 6, gold)),
    mirrored(line('M48-86Q44-30 96-14', fair.shade, 4), ellipse(66, -222, 9, 17, fair.shade)),
    ellipse(0, -238, 68, 76, HAIR.brown),
    line('M-40-200Q-50-240-22-272M40-200Q50-240 22-272M0-180V-236', '#ffffff1c', 4),
    circle(0, -276, 36, '#5f3a26'),
    at(44, -272, { scale: 0.45 }, blossom(white)),
    path('M-240 200Q0 176 240 200L250 400H-250Z', down(white, sand)),
    line('M-238 226Q0 202 238 226', sand, 5),
    mirrored(at(80, 104, { turn: -5, scale: 0.88 }, faded(0.2, at(4, 8, {}, hand(cocoa))), hand(tan.base))),
  ),
  at(230, 130, { scale: 0.9 }, blossom(white)),
  at(980, 170, { scale: 0.7, turn: 30 }, blossom(white)),
);
