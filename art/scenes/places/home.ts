/*
 * Furnishes a living room around an arched window, with a sofa and framed picture on the left, a
 * plant on the right and the table in front.
 */
import { bronze, cocoa, cream, honey, jade, pine, sand, sunlight, teal, umber } from '../../palette';
import { across, at, circle, clipped, ellipse, line, mirrored, path, rect, ring } from '../../svg';
import { potted, sprig } from '../plants';
import { backdrop, centreTable, ground, scene, sun } from '../props';

/**
 * Used both to clip the view and to draw the window frame; the thick frame line covers the clipped
 * edge.
 */
const ARCH = 'M410 400V230a190 170 0 0 1 380 0V400Z';

/**
 * The curtains are mirrored in a group at x = 600, the middle of the window, so only one is
 * written out. The rod follows them to cover their tops, and the sofa starts at x = -60 so that it
 * runs out of the picture.
 */
export const home = scene(
  backdrop('#f3e0c6', '#d9b08c'),
  clipped(
    ARCH,
    backdrop('#9fd3c6', sunlight, honey),
    sun(690, 240, 40),
    path('M400 330Q500 260 620 330T800 310V400H400Z', '#7db5a0'),
  ),
  line(`${ARCH}M600 60V400M410 230H790`, cream, 12),
  at(
    600,
    0,
    {},
    mirrored(
      path('M150 30H290V530H216Q226 420 250 350Q170 240 150 30Z', across(jade, teal, pine)),
      line('M200 40Q210 220 262 340M250 40L274 340', '#0b262233', 5),
      line('M248 350H290', honey, 9),
    ),
  ),
  line('M290 30H910', umber, 10),
  ground(530, bronze, cocoa),
  rect(0, 518, 1200, 14, cream),
  ellipse(600, 622, 400, 64, sand),
  ring(600, 622, 366, bronze, 4, 52),
  rect(-60, 370, 300, 140, '#6f9f86', 40),
  rect(-60, 470, 320, 84, '#5f8f77', 24),
  rect(212, 430, 62, 128, '#4e7f68', 28),
  at(130, 432, { turn: 10 }, rect(-48, -44, 96, 88, honey, 20)),
  line('M236 556V580', cocoa, 12),
  rect(70, 130, 140, 170, umber, 5),
  rect(79, 139, 122, 152, cream),
  circle(160, 184, 24, honey),
  at(128, 280, { scale: 0.32 }, sprig(teal)),
  at(1060, 590, { scale: 1.25 }, potted()),
  centreTable(),
);
