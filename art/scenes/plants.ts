/*
 * Supplies the plants for the scenes as markup strings, mostly by repeating one leaf, petal or
 * clump with changing turns and sizes. Since growth starts at the origin, a caller can place,
 * scale or tilt a plant by its foot. Leaves build the sprigs, and sprigs fill the pots.
 */
import { bronze, clay, cream, gold, honey, jade, teal, umber } from '../palette';
import { across, at, circle, down, ellipse, line, mirrored, path, rect, scatter, times } from '../svg';

/** Every plant grows upwards from the origin. */
export const leaf = (colour: string) =>
  path('M0 0C-30-26-26-70 0-100C26-70 30-26 0 0Z', colour) + path('M0 0C-30-26-26-70 0-100Z', '#ffffff18');

/**
 * The squared index makes the leaves follow the bending stem closely: leaf 7 sits at about x = 31,
 * y = -292. They alternate sides and shrink towards the tip.
 */
export const sprig = (colour: string) =>
  line('M0 0Q0-160 40-320', colour, 5) +
  times(8, (index) =>
    at(
      index * index * 0.62 + 1,
      -40 - index * 36,
      { turn: (index % 2 ? 52 : -48) + index * 2, scale: 1.05 - index * 0.04 },
      leaf(colour),
    ),
  ) +
  at(39, -316, { turn: 14, scale: 0.8 }, leaf(colour));

/**
 * Places sixteen pairs of blades along the stem, from a sixth of the way up to its tip.
 */
export const frond = (colour: string) =>
  line('M0 0Q0-200 80-400', colour, 5) +
  times(16, (index) => {
    const along = (index + 3) / 18;
    const blade = path('M0 0Q-20-70 6-150Q16-70 0 0Z', colour);
    // Blades are longest around the middle, about 1.04, and fall to about 0.74 at both ends.
    const scale = 0.5 + Math.sin(along * 2.7) * 0.55;
    const spread = 72 - along * 52;
    // These are the points of the stem's own curve, so halfway up gives (20, -200). The turn
    // approaches the stem's slope of about 22 degrees at the tip, which keeps the pairs square to
    // it.
    return at(
      80 * along * along,
      -400 * along,
      { turn: along * 22 },
      mirrored(at(0, 0, { turn: spread, scale }, blade)),
    );
  });

/**
 * The first colour forms the back layer. Each further layer has one leaf fewer and is smaller, so
 * its leaves fall between those behind: -72 to 72 degrees, then -60 to 60.
 */
export const bush = (...colours: string[]) =>
  colours
    .map((colour, layer) =>
      times(7 - layer, (index) =>
        at(
          0,
          0,
          { turn: (index - (6 - layer) / 2) * 24, scale: 1.5 - layer * 0.35 + scatter(index) * 0.3 },
          leaf(colour),
        ),
      ),
    )
    .join('');

/**
 * The sprigs are rooted at y = -80, below the pot's rim at -92, so the pot has to be painted after
 * them.
 */
export const potted = (colour = teal) =>
  [-30, 22, -6]
    .map((turn, index) =>
      at(0, -80, { turn, scale: 0.62 + index * 0.12, flip: turn < -10 }, sprig(index === 1 ? jade : colour)),
    )
    .join('') +
  path('M-52-92H52Q62-30 34 0H-34Q-62-30-52-92Z', across(clay, bronze, umber)) +
  rect(-58, -102, 116, 16, clay, 7);

export const blossom = (colour = cream) =>
  times(5, (petal) =>
    at(
      0,
      0,
      { turn: petal * 72 },
      path('M0 0C-26-14-28-50-2-54C24-52 22-18 0 0Z', down(colour, [0.55, colour], honey)),
    ),
  ) + circle(0, 0, 5, gold);

/** A lotus in bloom at 1 and in bud at 0. */
export function lotus(openness = 1, tip = '#e59f86', base = cream): string {
  // Petals share a base at the origin, so turning one opens it about the stem. The shade tints the
  // back petals; the front ones pass none.
  const petal = (turn: number, scale: number, shade: string) => {
    const shape = 'M0 0C-44-24-38-84 0-122C38-84 44-24 0 0Z';
    return at(
      0,
      0,
      { turn, scale },
      path(shape, down(tip, [0.4, '#f8d5c2'], [0.85, base])),
      path(shape, shade),
      line(shape, '#b9795c88', 1.2),
      line('M0-14V-84', '#ffffff55', 1.5),
    );
  };
  // Back petals come first, then the stamens, then the front petals. At 1 the widest front pair
  // turns 80 degrees and the short middle petal, about 78 high, leaves the stamen tips visible at
  // 92. At 0 that petal is about 112 high and hides them, while the gold centre shrinks to
  // nothing.
  return [
    petal(0, 1.04, '#c0473c1c'),
    mirrored(petal(3 + 24 * openness, 1.02, '#c0473c14'), petal(7 + 49 * openness, 0.98, '#c0473c0a')),
    ellipse(0, -62, 24 * openness, 14 * openness, gold),
    times(7, (stamen) =>
      at(
        0,
        -20,
        { turn: (stamen - 3) * 8 * openness },
        line('M0 0V-62', honey, 2.5),
        ellipse(0, -66, 2.6, 6, '#f5c85f'),
      ),
    ),
    mirrored(petal(10 + 70 * openness, 0.9, 'none'), petal(5 + 35 * openness, 0.9 - 0.08 * openness, 'none')),
    petal(0, 0.92 - 0.28 * openness, 'none'),
  ].join('');
}

export const lilyPad = (colour: string) =>
  path('M0 0L66 19C20 32-100 26-100 0S100-34 100 0Q100 6 90 11Z', colour) +
  line('M0 0L-76-6M0 0L-44 17M0 0L-20-19M0 0L56-14', '#ffffff26', 2);

/**
 * Each tier sits 42 higher and is smaller by 0.19, from full size down to 0.43.
 */
export const fir = (colour: string) =>
  rect(-5, -30, 10, 30, colour) +
  times(4, (tier) =>
    at(
      0,
      -20 - tier * 42,
      { scale: 1 - tier * 0.19 },
      path('M0-100Q24-40 62-4Q0 10-62-4Q-24-40 0-100Z', colour),
    ),
  );

/**
 * Nine dark clumps ring the crown's centre at y = -268, and the lighter ones are painted over its
 * upper part. The orange tree in the garden places its fruit around that same centre.
 */
export const tree = (dark: string, light: string, trunk = '#6b4630') =>
  path('M-16 0Q-6-90-14-150L-56-220-46-226 0-170 44-236 54-228 14-150Q8-80 20 0Z', trunk) +
  times(9, (clump) => at(0, -268, { turn: clump * 40 }, circle(0, -52, 52 + scatter(clump) * 14, dark))) +
  ellipse(0, -240, 140, 52, dark) +
  times(5, (clump) =>
    circle(-66 + clump * 25, -292 - Math.sin(clump * 0.9) * 40, 34 + scatter(clump + 4) * 14, light),
  ) +
  times(12, (index) =>
    at(
      scatter(index) * 190 - 95,
      -216 - scatter(index + 40) * 110,
      { scale: 0.2, turn: index * 47 },
      leaf('#ffffff26'),
    ),
  );

/**
 * Segments are 126 tall at steps of 130, and the wider collar at each joint covers the gap of 4.
 * Leaves grow from the joints at 390, 520 and 650, switching sides each time.
 */
export const bamboo = (colour: string) =>
  times(
    7,
    (node) => rect(-16, -130 * (node + 1), 32, 126, colour, 7) + rect(-19, -130 * node - 7, 38, 8, colour, 4),
  ) +
  times(3, (shoot) =>
    times(3, (blade) =>
      at(
        0,
        -390 - shoot * 130,
        { turn: (shoot % 2 ? 1 : -1) * (55 + blade * 28) },
        path('M0 0Q-22-80 0-170Q16-80 0 0Z', colour),
      ),
    ),
  );
