import { bronze, clay, cocoa, honey, night, pine, teal, umber } from '../palette';
import { GUEST, MASSEUSE } from '../people/figures';
import { at, circle, down, glow, line, path, picture, rect, times } from '../svg';
import { frond, potted } from './plants';
import { birds, cloud, glitter, lantern, massage, motes } from './props';

/** White text lies over the left and the bottom, so the light and the people keep to the right of the middle. */
export const hero = picture(
  1500,
  1200,
  rect(0, 0, 1500, 660, down(night, [0.35, pine], [0.62, '#2f7d70'], [0.86, '#a9805c'], '#cf9a58')),
  motes(26, 1500, 300),
  glow(1030, 560, 620, honey, 0.35, 420),
  circle(1000, 520, 210, down('#e8b866', '#c47c42')),
  at(560, 470, { scale: 1.3 }, cloud('#f0cdb426')),
  at(1330, 420, {}, cloud('#f0cdb440')),
  at(1130, 270, {}, birds(night)),
  rect(0, 650, 1500, 300, down('#3f8f80', pine)),
  at(1000, 650, { scale: 1.5 }, glitter(10)),
  path(
    'M0 470L170 490Q300 500 350 550L400 690H320Q310 590 250 590T180 700H0ZM440 684L460 600Q486 580 506 610L536 684Z',
    down('#1c564f', '#0d3934'),
  ),
  rect(0, 880, 1500, 320, down(umber, cocoa, night)),
  rect(0, 868, 1500, 18, down(clay, bronze)),
  times(15, (board) => line(`M${board * 110} 886L${board * 190 - 620} 1200`, '#0b262240', 3)),
  glow(1000, 950, 520, honey, 0.3, 90),
  at(1540, -40, { turn: -128, scale: 1.3, flip: true }, frond(night)),
  at(1520, -60, { turn: -162, scale: 1.1, flip: true }, frond('#0a332e')),
  at(-30, -40, { turn: 116, scale: 1.3 }, frond('#071c19')),
  at(1430, 980, { scale: 1.05 }, potted(teal)),
  at(965, 748, { scale: 1.06 }, massage(MASSEUSE, teal, GUEST)),
  at(620, 990, { scale: 1.1 }, lantern),
  at(520, 960, { scale: 0.75 }, lantern),
);
