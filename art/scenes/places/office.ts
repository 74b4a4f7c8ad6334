/*
 * Shows an office with a skyline behind its window posts, a desk with a chart on the left and the
 * table in front. The towers are painted before the floor, which hides their lower ends.
 */
import { bronze, cream, gold, honey, jade, night, pine, sunlight, teal, umber, white } from '../../palette';
import { across, at, ellipse, faded, glow, line, path, rect, scatter, times } from '../../svg';
import { potted } from '../plants';
import { backdrop, centreTable, ground, scene, sun } from '../props';

/**
 * Panes fill three columns and six rows: pane 10 goes to column 1, row 3, at x = 34, y = 118.
 * Adding index * 18 gives neighbouring towers separate scatter inputs, so their lit windows
 * differ.
 */
const tower = (index: number, colour: string) =>
  rect(0, 0, 84, 400, colour) +
  times(18, (pane) =>
    rect(
      12 + (pane % 3) * 22,
      16 + Math.floor(pane / 3) * 34,
      15,
      18,
      scatter(pane + index * 18) > 0.7 ? sunlight : '#ffffff33',
    ),
  );

/**
 * The two lamps hang 130 to either side of x = 600. In the chart, height grows as fast as the top
 * rises, so every bar stands on y = 384.
 */
export const office = scene(
  backdrop('#a9d8cd', sunlight, cream),
  sun(760, 170, 40),
  times(11, (index) => at(index * 112, 170 + scatter(index + 2) * 130, {}, tower(index, '#a5c9bd'))),
  times(8, (index) => at(50 + index * 150, 250 + scatter(index + 31) * 120, {}, tower(index, '#6aa59a'))),
  faded(0.16, path('M300 60H420L260 500H140ZM860 60H920L760 500H700Z', white)),
  times(5, (post) => rect(post * 400 - 6, 0, 12, 520, pine)),
  rect(0, 0, 1200, 60, pine),
  ground(510, '#d9bf9a', umber),
  rect(0, 500, 1200, 16, pine),
  ...[470, 730].map((x) =>
    at(
      x,
      130,
      {},
      line('M0-80V0', night, 3),
      glow(0, 46, 90, sunlight, 0.8),
      path('M-46 40a46 44 0 0 1 92 0Z', across(honey, gold)),
    ),
  ),
  line('M40 440L24 600M270 440L286 600', night, 9),
  rect(0, 426, 304, 18, bronze, 6),
  line('M150 390V424M120 424H180', night, 9),
  rect(66, 296, 168, 108, night, 8),
  rect(74, 304, 152, 90, '#e6f1ee', 3),
  times(5, (bar) => rect(88 + bar * 26, 366 - bar * 12, 18, 18 + bar * 12, bar < 4 ? jade : gold, 3)),
  rect(254, 398, 26, 28, cream, 5),
  rect(104, 440, 104, 96, teal, 26),
  line('M156 540V600M110 616L156 598 202 616', night, 9),
  ellipse(156, 540, 64, 13, pine),
  at(1060, 610, { scale: 1.2 }, potted()),
  centreTable(),
);
