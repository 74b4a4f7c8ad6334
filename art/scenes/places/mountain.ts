/*
 * Layers a mountain view from the far peaks, through mist and firs, to a wooden deck that carries
 * the table.
 */
import { bronze, clay, cream, honey, night, pine, teal, umber } from '../../palette';
import { at, down, glow, line, path, rect, scatter, times } from '../../svg';
import { fir } from '../plants';
import { BRONZE_RUNNER, backdrop, birds, centreTable, scene, sun } from '../props';

/**
 * The shadows and snow caps start at the same peaks as the ridge, such as (560, 80), so a peak
 * must be moved in all three paths. The first four firs stand at x = 130 to 298 and the rest at
 * 924 to 1092, which keeps the middle open.
 */
export const mountain = scene(
  backdrop('#6fb3b0', '#f8dfc0', honey),
  sun(850, 190, 50),
  path('M0 330L190 170 340 290 560 80 800 320 980 200 1200 340V750H0Z', down('#6d9fa0', '#c5dccb')),
  path(
    'M560 80L800 320 640 460 590 280 540 200ZM190 170L340 290 230 380ZM980 200L1200 340 1030 400Z',
    '#0c4a4530',
  ),
  path(
    'M560 80L466 170 516 156 540 200 578 160 610 182 640 160ZM190 170L140 212 180 204 204 226 236 207Z',
    '#fffaf0',
  ),
  glow(600, 400, 800, cream, 0.7, 80),
  path('M0 360Q200 340 420 440T860 420Q1040 340 1200 370V750H0Z', down('#3f8f80', teal)),
  times(8, (index) =>
    at(
      index < 4 ? 130 + index * 56 : 700 + index * 56,
      500,
      { scale: 0.5 + scatter(index) * 0.25 },
      fir(teal),
    ),
  ),
  path('M0 530Q600 470 1200 540V750H0Z', down('#7fa562', pine)),
  path('M320 560H880L980 640H220Z', down(clay, bronze)),
  rect(220, 640, 760, 16, umber),
  line('M296 582H904M262 610H938', '#4a2c1d33', 3),
  at(70, 680, { scale: 1.8 }, fir(night)),
  at(1130, 690, { scale: 1.6 }, fir(night)),
  centreTable(BRONZE_RUNNER),
  at(330, 110, {}, birds(pine)),
);
