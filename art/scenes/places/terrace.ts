/*
 * Looks out from a tiled terrace over water between two stepped rows of houses, with a string of
 * bulbs above. The parapet and floor are painted after the houses and cover their lower ends.
 */
import { blush, cocoa, cream, gold, honey, night, pine, sand, sunlight, teal } from '../../palette';
import { at, circle, glow, line, path, pattern, rect, scatter, times } from '../../svg';
import { leaf, potted } from '../plants';
import { backdrop, centreTable, glitter, ground, lantern, scene, sun } from '../props';

const house = (index: number) =>
  rect(-52, 0, 104, 220, [cream, blush, honey, '#f3e0c6'][index % 4] ?? cream) +
  path('M-60 2L-36-28H36L60 2Z', index % 2 ? '#b9623f' : '#c9784f') +
  times(6, (pane) =>
    rect(
      (pane % 3) * 30 - 37,
      20 + Math.floor(pane / 3) * 42,
      14,
      24,
      scatter(pane + index * 6) > 0.6 ? gold : '#4f7f7a',
      5,
    ),
  );

/**
 * The border runs along two sides of the tile only; the next tile supplies the others, so the
 * joints are not drawn twice.
 */
const AZULEJO = pattern(
  60,
  60,
  rect(0, 0, 60, 60, cream) +
    at(
      30,
      30,
      {},
      times(4, (petal) => at(0, 0, { turn: petal * 90 + 45, scale: 0.3 }, leaf(teal))),
      circle(0, 0, 4, gold),
    ) +
    line('M0 60V0H60', sand, 2),
);

/**
 * The right-hand houses take indexes 5 to 8, continuing from the left row, so they do not repeat
 * its windows.
 */
export const terrace = scene(
  backdrop('#1f6f6c', '#e8a67c', honey, honey),
  sun(610, 280, 56),
  ground(318, '#5aa79a', teal),
  at(610, 318, {}, glitter(7)),
  times(5, (index) =>
    at(30 + index * 92, 220 + index * 30 + scatter(index) * 26, { scale: 0.9 }, house(index)),
  ),
  times(4, (index) => at(1170 - index * 96, 240 + index * 32, { scale: 0.9 }, house(index + 5))),
  rect(0, 480, 1200, 60, AZULEJO),
  rect(0, 462, 1200, 20, sand),
  ground(540, '#c9805c', cocoa),
  times(13, (joint) => line(`M${joint * 100} 540L${joint * 150 - 300} 750`, '#4a2c1d30', 3)),
  line('M0 40Q600 220 1200 40', night, 3),
  times(11, (bulb) => {
    // Dividing by 12 for eleven bulbs leaves both ends of the cable free.
    const along = (bulb + 1) / 12;
    // This is the cable's own curve, 40 + 360t(1 - t), lowered by 12 so the bulbs hang beneath it.
    // The middle bulb is at (600, 142) and the cable there at 130. Change both together.
    return at(
      along * 1200,
      52 + 360 * along * (1 - along),
      {},
      glow(0, 0, 50, honey, 0.7),
      circle(0, 0, 10, sunlight),
    );
  }),
  at(110, 640, {}, potted(pine)),
  at(980, 620, {}, lantern),
  at(1070, 640, { scale: 0.75 }, lantern),
  centreTable(),
);
