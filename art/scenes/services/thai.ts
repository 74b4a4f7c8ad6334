import {
  bronze,
  clay,
  cream,
  gold,
  honey,
  night,
  pine,
  sand,
  sunlight,
  teal,
  umber,
  white,
} from '../../palette';
import { across, at, ellipse, line, path, rect, rounded, times } from '../../svg';
import { blossom, bush, frond, lotus } from '../plants';
import { backdrop, candle, ground, scene, shadow, sun } from '../props';

const compress = [
  shadow(0, 0, 130),
  path('M-22-140L-26-250Q0-264 26-250L22-140Z', across(cream, sand)),
  path('M-22-150C-60-130-104-104-100-56Q-94 0 0 0T100-56C104-104 60-130 22-150Z', rounded(white, sand, clay)),
  line('M-14-140Q-56-96-56-40M4-138Q0-90 6-50M18-140Q60-100 62-56', '#8a543630', 4),
  times(6, (turn) => line(`M-24 ${-148 - turn * 15}l48-7`, bronze, 6)),
].join('');

const temple = (colour: string) =>
  times(4, (step) => rect(step * 18 - 140, -26 * (step + 1), 280 - step * 36, 27, colour, 6)) +
  path('M-78-102C-60-130-74-196 0-200C74-196 60-130 78-102Z', colour) +
  times(5, (band) => rect(band * 4 - 30, -210 - band * 14, 60 - band * 8, 16, colour, 7)) +
  path('M-10-262L0-370 10-262Z', colour);

export const thai = scene(
  backdrop('#d98f66', honey, sunlight, honey),
  sun(600, 270, 150),
  at(220, 500, {}, temple('#b9795c')),
  at(980, 500, { scale: 0.9 }, temple('#c78a62')),
  at(-20, -30, { turn: 96, scale: 0.8 }, frond(pine)),
  at(1220, -30, { turn: -96, scale: 0.8, flip: true }, frond(pine)),
  ground(500, teal, night),
  times(25, (index) => at(index * 50, 668, { turn: 45 }, rect(-10, -10, 20, 20, gold))),
  line('M0 640H1200M0 696H1200', gold, 3),
  at(600, 520, { scale: 1.5 }, bush(teal, '#4d9a5c')),
  path('M310 520Q340 600 600 600T890 520Z', across(honey, gold, umber)),
  ellipse(600, 520, 290, 36, across(gold, umber)),
  at(520, 530, { scale: 1.22, turn: -9 }, compress),
  at(690, 538, { scale: 1.02, turn: 20 }, compress),
  at(830, 530, { scale: 0.8 }, lotus()),
  at(386, 516, { scale: 0.85 }, blossom(white)),
  at(190, 590, {}, candle(64)),
);
