/*
 * Builds six rewards on the theme of paper and pictures, each a stack of layers passed to reward
 * from back to front. Later layers hide the ends and edges of earlier ones, so their order is part
 * of the drawing. The shadow is made from the same markup with its fills and strokes recoloured,
 * so tinted overlays count as solid there.
 */
import { flatSymbol } from '../brand/symbol';
import { bronze, cream, gold, honey, jade, mint, pine, sand, sunlight, teal, white } from '../palette';
import { at, circle, down, line, path, rect, ring, times } from '../svg';
import { DARK_ENAMEL, DARK_GOLD, ENAMEL, GOLD, PAPER, PAPER_EDGE, reward, WOOD } from './materials';

const paper = (d: string) => path(d, PAPER) + line(d, PAPER_EDGE, 3);
const euro = (colour: string) => line('M14-15A19 19 0 1 0 14 15M-23-5H4M-23 5H2', colour, 5.5);

/**
 * The front panel must follow the two sheets, since it hides their lower parts. The jade line at y
 * = -42 stays visible because the panel starts at about -26.
 */
export const folder = reward(
  -4,
  path(
    'M-102-68Q-102-84-86-84H-38Q-30-84-24-76L-14-64H84Q100-64 100-48V74Q100 90 84 90H-86Q-102 90-102 74Z',
    DARK_GOLD,
  ),
  at(0, 0, { turn: 6 }, paper('M-60-82H78V40H-60Z')),
  at(0, 0, { turn: -4 }, paper('M-80-60H60V50H-80Z'), line('M-62-42H0', jade, 7)),
  path('M-94-12Q-92-26-78-26H98Q114-26 112-10L101 76Q99 90 84 90H-86Q-103 90-102 74Z', GOLD),
  circle(5, 32, 38, DARK_ENAMEL),
  at(8, 32, {}, euro(cream)),
);

/**
 * Each tooth of the torn edge moves 28 to the left, and five of them cover the 140 from x = 70 to
 * -70. Changing the width means changing the repeat count too.
 */
export const receipt = reward(
  6,
  paper(`M-70-96H70V104${'l-14-12-14 12'.repeat(5)}Z`),
  rect(-70, -96, 140, 16, '#8a543633'),
  rect(-86, -110, 172, 22, ENAMEL, 11),
  at(3, -44, { scale: 1.15 }, euro(teal)),
  times(2, (row) => line(`M-48 ${row * 22 + 4}H8M32 ${row * 22 + 4}H48`, PAPER_EDGE, 8)),
  line('M-48 47H48', sand, 3),
  line('M-48 68H-16M16 68H48', teal, 10),
);

/**
 * Cells fill three columns row by row: cell 4 lands in column 1, row 1, at x = -19, y = -31. Each
 * bar rises by 20 and grows by 20, so they all stand on y = 86.
 */
export const sheet = reward(
  -5,
  paper('M-68-106H40L82-64V92Q82 106 68 106H-68Q-82 106-82 92V-92Q-82-106-68-106Z'),
  path('M40-106V-76Q40-64 52-64H82Z', GOLD),
  rect(-62, -84, 86, 16, teal, 5),
  times(6, (cell) =>
    rect((cell % 3) * 43 - 62, Math.floor(cell / 3) * 21 - 52, 38, 15, cell % 3 ? sand : mint, 3),
  ),
  times(4, (bar) => rect(bar * 32 - 61, 60 - bar * 20, 26, 26 + bar * 20, bar < 3 ? ENAMEL : GOLD, 5)),
);

/**
 * The front cover ends at y = 72 and is drawn over the pages, which reach 95, and the back cover,
 * which reaches 104. Those differences are the visible thickness of the book.
 */
export const book = reward(
  -7,
  rect(-80, -90, 162, 194, pine, 16),
  rect(-68, 66, 146, 29, down(sand, white), 10),
  line('M-54 83H76M-54 89H76', sand, 1.5),
  path('M24 76H50V116L37 106 24 116Z', bronze),
  rect(-80, -104, 162, 176, ENAMEL, 14),
  path('M-56-104H-66Q-80-104-80-90V84Q-78 72-56 72Z', DARK_ENAMEL),
  line('M-78-70H-58M-78 40H-58', honey, 5),
  line('M-40-86H64V54H-40Z', honey, 3),
  at(12, -8, { scale: 0.16 }, flatSymbol(sunlight)),
  line('M-14 16H38M-2 31H26', honey, 6),
);

/**
 * The ten lobes reach 36 from the centre of the seal, so the disc of radius 29 painted over them
 * leaves a scalloped rim of 7.
 */
export const envelope = reward(
  -7,
  paper('M-94-72H94Q106-72 106-60V62Q106 74 94 74H-94Q-106 74-106 62V-60Q-106-72-94-72Z'),
  line('M-101 69L-24 0M101 69L24 0', PAPER_EDGE, 3),
  path('M-104-58L0 32 104-58Z', '#8a543633'),
  path('M-94-74H94Q110-72 106-60L12 16Q0 25-12 16L-106-60Q-110-72-94-74Z', ENAMEL),
  line('M-90-62L0 9 90-62', honey, 2.5),
  times(10, (lobe) => at(0, 18, { turn: lobe * 36 }, circle(0, 25, 11, gold))),
  circle(0, 18, 29, GOLD),
  ring(0, 18, 25, gold, 1.5),
  at(0, 28, { scale: 0.08 }, flatSymbol('#7a4f12')),
);

/**
 * The hills stop exactly at the picture's edges, x = -82 and 82 and y = 60, so no clipping is
 * needed. Resizing the picture means moving those points.
 */
export const gallery = reward(
  0,
  at(-6, -14, { turn: -13 }, rect(-92, -72, 184, 144, WOOD, 14), rect(-80, -60, 160, 120, cream, 5)),
  at(
    6,
    16,
    { turn: 6 },
    rect(-98, -76, 196, 152, GOLD, 14),
    rect(-85, -63, 170, 126, DARK_GOLD, 6),
    rect(-82, -60, 164, 120, down(mint, sunlight, honey), 4),
    circle(44, -26, 17, white),
    path('M-20 60L40 2 82 36V60Z', jade),
    path('M-82 60V28L-32-26 46 60Z', DARK_ENAMEL),
    path('M-32-26L-50-7-38-10-30-2-24-10-14-6Z', cream),
  ),
);
