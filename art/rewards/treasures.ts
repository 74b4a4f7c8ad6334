/*
 * Draws the chests, coin, gift, padlock, medal, shield, diamond and door, and wraps each one in
 * reward for its tilt and shadow. Parts that appear more than once, such as the coin, the keyhole
 * and the chest body, are plain markup strings drawn around the origin, so that they can be
 * placed, scaled and turned inside a larger picture. Layers run from back to front, and many
 * shapes rely on a later one to cover their ends.
 */
import { flatSymbol } from '../brand/symbol';
import { cocoa, cream, gold, honey, jade, mint, ochre, pine, sunlight, teal, white } from '../palette';
import {
  at,
  circle,
  clipped,
  diagonal,
  down,
  ellipse,
  faded,
  line,
  mirrored,
  path,
  rect,
  ring,
  times,
} from '../svg';
import { DARK_ENAMEL, DARK_GOLD, ENAMEL, GOLD, reward, sparkle, WOOD } from './materials';

const keyhole = path('M0-13a9 9 0 0 1 5 16.5L8 20H-8L-5 3.5A9 9 0 0 1 0-13Z', cocoa);

/**
 * The shade copy lies 2.5 lower and is painted first, so that it shows as a lower edge under the
 * face.
 */
const embossed = (y: number, scale: number, face: string, shade: string) =>
  at(0, y + 2.5, { scale }, flatSymbol(shade)) + at(0, y, { scale }, flatSymbol(face));

/**
 * The notches sit at radius 89, between the inner disc of 78 and the rim of 100; 36 steps of 10
 * degrees close the circle. The parts are joined into one string because the open chest repeats
 * the coin at a small scale.
 */
const coin = [
  circle(5, 5, 100, DARK_GOLD),
  circle(0, 0, 100, GOLD),
  times(36, (notch) => at(0, 0, { turn: notch * 10 }, circle(0, 89, 2.2, '#8a621677'))),
  circle(0, 0, 78, diagonal('#a8721f', gold, honey)),
  ring(0, 0, 78, sunlight, 2.5),
  embossed(30, 0.24, sunlight, ochre),
].join('');

/**
 * Shared by both chests. The top band comes last because it covers the upper edge of the wood and
 * the ends of the straps.
 */
const chestBox = [
  path('M-100 6H100L94 86Q93 98 80 98H-80Q-93 98-94 86Z', WOOD),
  line('M-96 42H96M-94 70H94', '#4a2c1d55', 2.5),
  mirrored(rect(54, 6, 22, 94, GOLD, 3), circle(65, 42, 3.5, ochre), circle(65, 70, 3.5, ochre)),
  rect(-98, 86, 196, 16, DARK_GOLD, 7),
  rect(-106, 2, 212, 18, GOLD, 7),
].join('');

/**
 * The plate reaches from 26 above y to 37 below it. At 4 it bridges lid and box on the closed
 * chest; at 34 it sits on the front of the open one.
 */
const clasp = (y: number) =>
  at(0, y, {}, rect(-25, -25, 50, 62, DARK_GOLD, 15), rect(-23, -26, 46, 57, GOLD, 14), keyhole);

/**
 * The lid's band ends at y = 2, where the box's band begins, and the ochre line marks that seam.
 * Moving the whole chest up by 6 centres it, from about -95 to 96.
 */
export const closedChest = reward(
  0,
  at(
    0,
    -6,
    {},
    path('M-100 0V-28C-100-68-76-86-44-86H44C76-86 100-68 100-28V0Z', ENAMEL),
    line('M-96-36H96M-86-62H86', '#0c4a4566', 2.5),
    line('M-40-76H40', '#ffffff66', 5),
    mirrored(path('M54 0V-40Q54-72 44-89H58Q77-76 77-40V0Z', GOLD), circle(65, -34, 3.5, ochre)),
    chestBox,
    rect(-106, -14, 212, 16, GOLD, 7),
    line('M-101 2H101', ochre, 2),
    clasp(4),
  ),
);

/**
 * The box is painted after both rows of coins, so its front hides their lower edges and they seem
 * to lie inside. In the back row the two middle coins sit at y = -22 and the outer ones at -8,
 * which heaps them up. The differing turns keep the repeated coin from looking copied.
 */
export const openChest = reward(
  0,
  path('M-92 10L-104-70Q-104-104-64-104H64Q104-104 104-70L92 10Z', GOLD),
  path('M-80 10L-90-68Q-90-91-62-91H62Q90-91 90-68L80 10Z', down(pine, [0.35, teal], mint, sunlight)),
  faded(
    0.4,
    times(5, (ray) => at(0, 20, { turn: (ray - 2) * 22 }, path('M0 0L-10-104H10Z', sunlight))),
  ),
  times(4, (index) =>
    at(index * 32 - 48, index % 3 ? -22 : -8, { scale: 0.22, turn: index * 17 - 25 }, coin),
  ),
  times(5, (index) => at(index * 35 - 70, 6 - (index % 2) * 5, { scale: 0.21, turn: index * 40 }, coin)),
  at(0, 6, {}, chestBox, clasp(34)),
  sparkle(-52, -58, 1.1, white),
  sparkle(48, -64, 1.4, white),
  sparkle(0, -68, 0.6, white),
);

/**
 * The coin's darker edge sticks out 5 to the right and below, so the shift of -2 brings the whole
 * shape back to the centre.
 */
export const pointsCoin = reward(-8, at(-2, -2, { scale: 1.08 }, coin), sparkle(66, -70, 1.5, white));

/**
 * The ribbon is painted over the box's shadow strip, so it needs its own strip from y = -2 to 10,
 * just under the lid. The knot comes last to cover the point where the mirrored loops meet.
 */
export const gift = reward(
  -6,
  rect(-78, -14, 156, 116, ENAMEL, 12),
  rect(-78, -14, 156, 24, '#0b262255'),
  rect(-92, -44, 184, 42, ENAMEL, 11),
  rect(-17, -44, 34, 146, GOLD),
  rect(-17, -2, 34, 12, '#8a621666'),
  mirrored(
    path('M0-46C14-104 70-120 74-80C76-52 36-42 0-46Z', GOLD),
    path('M10-50C26-78 52-90 54-74C54-60 32-52 10-50Z', DARK_GOLD),
    sparkle(48, 52, 0.8, mint),
  ),
  rect(-17, -66, 34, 28, GOLD, 11),
);

/**
 * The shackle's legs run down to y = -6, behind a body that starts at -20, so their cut ends stay
 * hidden. The keyhole is longer below its origin than above, which is why 35 centres it on the
 * circle at 40.
 */
export const padlock = reward(
  0,
  line('M-46-6V-48a46 46 0 0 1 92 0V-6', diagonal('#d5dfdc', '#93a5a1', '#5d716d'), 25),
  line('M-50-46a50 50 0 0 1 34-49', '#ffffffaa', 5),
  rect(-82, -18, 164, 126, DARK_GOLD, 28),
  rect(-82, -20, 164, 118, GOLD, 28),
  line('M-66 26V12Q-66-4-50-4H-20', '#ffffff99', 5),
  circle(0, 40, 39, '#8a621633'),
  at(0, 35, { scale: 1.6 }, keyhole),
);

/**
 * The ribbons end at y = -16, behind the disc, so they must be painted before it. The lowest lobe
 * reaches 40 + 60 + 14 = 114, within the limit of 120.
 */
export const medal = reward(
  0,
  path('M74-112H24L-26-16H24Z', DARK_ENAMEL),
  path('M55-112H43L-7-16H5Z', honey),
  path('M-74-112H-24L26-16H-24Z', ENAMEL),
  path('M-55-112H-43L7-16H-5Z', cream),
  times(16, (lobe) => at(0, 40, { turn: lobe * 22.5 }, circle(0, 60, 14, gold))),
  circle(0, 40, 63, GOLD),
  circle(0, 40, 48, DARK_GOLD),
  path('M0 2L11 26 37 29 18 47 23 72 0 60-23 72-18 47-37 29-11 26Z', down(white, honey)),
);

/**
 * One outline serves as body, border, inner panel and clip, so a change here keeps them all
 * aligned.
 */
const SHIELD = 'M0-104Q36-80 76-78V4Q74 72 0 110Q-74 72-76 4V-78Q-36-80 0-104Z';
const PLATINUM = diagonal(white, '#cfdadf', '#93a6b0', '#657a86');

/**
 * From top to bottom the four feathers turn by 0, 9, 18 and 27 degrees and shrink from 1 to 0.58.
 * Their roots at x = 56 lie behind the shield, which is painted afterwards.
 */
export const platinum = reward(
  0,
  mirrored(
    times(4, (feather) =>
      at(
        56,
        feather * 25 - 18,
        { turn: feather * 9, scale: 1 - feather * 0.14 },
        path('M0 14Q58 4 62-56Q30-30 0-24Z', PLATINUM),
        line('M0 14Q58 4 62-56', '#657a86', 2),
      ),
    ),
  ),
  path(SHIELD, PLATINUM),
  line(SHIELD, '#657a86', 2.5),
  at(
    0,
    0,
    { scale: 0.8 },
    path(SHIELD, diagonal('#7e95a1', '#3d5460')),
    clipped(SHIELD, rect(-80, -110, 80, 230, '#ffffff22')),
    line(SHIELD, white, 3),
  ),
  embossed(24, 0.2, white, '#2b3f49'),
  sparkle(48, -76, 1.3, white),
);

/**
 * Neighbouring facets repeat the same corner points, so moving a corner means editing each facet
 * that uses it, and the outline in diamond as well. As const keeps each entry a pair, so it can be
 * unpacked into path and fill.
 */
const FACETS = [
  ['M-60-78L-110-20H-56Z', '#a9e9ee'],
  ['M-60-78H0L-56-20Z', '#e9fdff'],
  ['M0-78L-56-20H56Z', '#b8f0f2'],
  ['M60-78H0L56-20Z', '#7fd8e2'],
  ['M60-78L110-20H56Z', '#49b4c8'],
  ['M-110-20H-56L0 102Z', '#55c0cf'],
  ['M-56-20H56L0 102Z', down('#8fe3e8', '#35a9be')],
  ['M110-20H56L0 102Z', '#1d7f9b'],
] as const;

export const diamond = reward(
  0,
  ...FACETS.map(([d, fill]) => path(d, fill) + line(d, '#ffffff99', 1.5)),
  path('M-40-20H-14L-4 72Z', '#ffffff55'),
  line('M-60-78H60L110-20 0 102-110-20Z', '#2a93ab', 3),
  sparkle(-56, -24, 1.6, white),
  sparkle(92, -86, 1.3),
  sparkle(-80, 62, 0.9),
);

const ARCH = 'M-60 96V-36a60 60 0 0 1 120 0V96Z';

/**
 * The seven joints fan from -90 to 90 degrees and run from 62 to 78, between the opening's radius
 * of 60 and the frame's of 80. The leaf stops at about x = 38, which leaves a strip of light
 * beside it. The sill is last and covers the leaf's lower edge.
 */
export const door = reward(
  0,
  path('M-80 98V-34a80 80 0 0 1 160 0V98Z', WOOD),
  times(7, (stone) => at(0, -34, { turn: (stone - 3) * 30 }, line('M0-62V-78', '#4a2c1d55', 2.5))),
  path(ARCH, down(sunlight, honey)),
  path('M-60 96V-36Q-58-92 2-96Q36-82 38-30V106Z', pine),
  path('M-60 96V-36Q-58-90-4-96Q30-82 32-30V108Z', ENAMEL),
  path('M-44-18V-36Q-42-72-10-76Q16-66 16-30V-16Z', down(sunlight, honey)),
  line('M-13-76V-17M-43-42H15', jade, 4),
  path('M-44 34L16 38V88L-44 82Z', '#0c4a4555'),
  ellipse(18, 12, 7.5, 8, GOLD),
  rect(-94, 96, 188, 16, GOLD, 7),
);
