/*
 * Arranges a park around the table, with distant trees, a pond and pavilion, a winding path and
 * loose blossoms in front.
 */
import { cream, gold, mint, moss, night, sand, sunlight, teal, white } from '../../palette';
import { at, circle, down, ellipse, line, path, rect, scatter, times } from '../../svg';
import { blossom, lilyPad, tree } from '../plants';
import { BRONZE_RUNNER, backdrop, centreTable, cloud, lantern, scene } from '../props';

/**
 * The distant trees stand at y = 400 but the grass, painted next, starts higher, so it hides the
 * feet of their trunks. The lantern sits at the top of its post, at y = 332. Blossoms use one
 * scatter input for x and another, offset by 9, for y.
 */
export const park = scene(
  backdrop('#a9d8cd', cream, sunlight),
  at(520, 120, {}, cloud('#ffffffbb')),
  times(9, (index) =>
    at(60 + index * 140, 400, { scale: 0.42 + scatter(index) * 0.16 }, tree('#9cc5a4', '#b1d3ae', '#8fb398')),
  ),
  path('M0 380Q600 340 1200 380V750H0Z', down('#b5cf80', '#3d7a48')),
  ellipse(420, 420, 400, 34, down(mint, '#5cb5a3')),
  at(300, 424, { scale: 0.4 }, lilyPad(moss)),
  at(
    660,
    372,
    {},
    rect(-84, -12, 168, 16, cream),
    line('M-66-12V-110M-22-12V-110M22-12V-110M66-12V-110M-66-42H66', teal, 6),
    path('M-96-106Q-30-124 0-176Q30-124 96-106Z', teal),
    circle(0, -180, 7, gold),
  ),
  path('M1200 450Q900 450 960 540T760 750H1130Q1170 600 1090 540T1200 480Z', sand),
  at(150, 590, { scale: 1.6 }, tree(teal, '#2f8f72')),
  at(1110, 470, { scale: 1.15, flip: true }, tree('#c58a3a', '#e2b45a')),
  line('M962 520V330', night, 8),
  at(962, 332, { scale: 0.5 }, lantern),
  centreTable(BRONZE_RUNNER),
  times(14, (index) =>
    at(scatter(index) * 720, 640 + scatter(index + 9) * 100, { scale: 0.17 }, blossom(white)),
  ),
);
