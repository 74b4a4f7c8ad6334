import {
  bronze,
  clay,
  cocoa,
  cream,
  gold,
  honey,
  jade,
  night,
  pine,
  sand,
  sunlight,
  teal,
  umber,
  white,
} from '../palette';
import { client, standingLegs, therapist } from '../people/figures';
import type { Look } from '../people/head';
import {
  across,
  at,
  circle,
  down,
  ellipse,
  glow,
  line,
  mirrored,
  path,
  picture,
  rect,
  ring,
  rounded,
  scatter,
  times,
} from '../svg';
import { blossom } from './plants';

/** Scenes are cropped to squares and to wide bands, so their subject stays near (600, 350). */
export const scene = (...layers: string[]) => picture(1200, 750, ...layers);
export const backdrop = (...colours: string[]) => rect(0, 0, 1200, 750, down(...colours));
export const ground = (y: number, ...colours: string[]) => rect(0, y, 1200, 750 - y, down(...colours));
export const shadow = (x: number, y: number, width: number) => glow(x, y, width, night, 0.42, width * 0.13);

export const halo = (x: number, y: number, radius: number, fill: string) =>
  circle(x, y, radius, fill) +
  ring(x, y, radius + 26, '#fff0c440', 2) +
  ring(x, y, radius + 58, '#fff0c420', 2);

export const sun = (x: number, y: number, radius: number) =>
  glow(x, y, radius * 5, sunlight, 0.7) + circle(x, y, radius, down(white, sunlight));

export const cloud = (colour = '#ffffff88') =>
  path('M-130 0Q-128-26-92-26Q-84-62-40-56Q-10-96 36-62Q80-66 88-28Q130-28 134 0Z', colour);

export const birds = (colour: string) =>
  times(3, (bird) =>
    at(
      bird * 54,
      bird % 2 ? -30 : bird * 5,
      { scale: 1 - bird * 0.18 },
      line('M-20-4Q-8-12 0 2Q8-12 20-6', colour, 3.5),
    ),
  );

export const motes = (count: number, width: number, height: number) =>
  times(count, (index) => {
    const [x, y, size] = [scatter(index + 7) * width, scatter(index + 90) * height, 1.2 + scatter(index) * 2];
    return glow(x, y, size * 5, honey, 0.35) + circle(x, y, size, '#fff0c4cc');
  });

/** The sun's path on water, widening from the origin downwards. */
export const glitter = (rows: number) =>
  times(rows, (row) => {
    const half = 34 + row * 7 + scatter(row) * 46;
    return ellipse((scatter(row + 20) - 0.5) * 60, 8 + row * 15, half, 2.6, '#fff0c4aa');
  });

export const candle = (height = 90) =>
  [
    glow(0, -height - 26, 150, honey, 0.5),
    shadow(0, 0, 66),
    rect(-38, -height, 76, height, down(sunlight, '#f0d7ae', '#d9b48a'), 11),
    ellipse(0, -height + 5, 36, 8, '#fffaf0'),
    line(`M0 ${4 - height}v-14`, cocoa, 3),
    at(
      0,
      -height - 6,
      {},
      path('M0 0C-22-8-10-32 2-52C8-32 20-8 0 0Z', down(gold, honey)),
      path('M0-2C-10-8-4-20 1-30C4-20 9-8 0-2Z', white),
    ),
  ].join('');

export const lantern = [
  glow(0, -56, 150, honey, 0.6),
  rect(-32, -100, 64, 96, down(sunlight, honey), 6),
  ellipse(0, -44, 9, 18, white),
  line('M-32-4V-100H32V-4M-14-118a14 16 0 0 1 28 0', cocoa, 5),
  path('M-42-98L-16-120H16L42-98ZM-39-9H39V0H-39Z', cocoa),
].join('');

export const stone = (width: number, height: number) =>
  ellipse(0, 0, width, height, rounded('#66726e', '#2e3936', '#131a18')) +
  glow(-width * 0.25, -height * 0.55, width * 0.5, sunlight, 0.4, height * 0.24);

export const rolledTowel = (colour = cream) =>
  circle(0, -52, 54, colour) +
  circle(0, -52, 54, rounded('#ffffff22', '#4a2c1d33')) +
  line('M2-52a7 7 0 0 0-14 0a16 16 0 0 0 32 0a25 25 0 0 0-50 0a35 35 0 0 0 70 0Q40-74 28-92', '#4a2c1d38', 4);

export const oilBottle = [
  shadow(0, 0, 62),
  path(
    'M-13-124V-106Q-40-98-40-72V-12Q-40 0-28 0H28Q40 0 40-12V-72Q40-98 13-106V-124Z',
    across(honey, gold, umber),
  ),
  rect(-17, -150, 34, 30, cocoa, 6),
  rect(-27, -68, 54, 46, cream, 5),
  path('M0-29Q-16-44 0-61Q16-44 0-29Z', teal),
  line('M-30-80Q-26-92-14-97', '#ffffff99', 4),
].join('');

export const steam = (colour = '#ffffff30') =>
  times(3, (wisp) =>
    at((wisp - 1) * 52, wisp === 1 ? -18 : 0, {}, path('M0 0C-44-50 30-80-2-150C48-84-22-50 0 0Z', colour)),
  );

const tableFrame = (pad: string) =>
  [
    mirrored(line('M200 30L222 196', umber, 15), line('M214 140L104 34', bronze, 7)),
    rect(-256, 20, 512, 20, down(clay, umber), 6),
    rect(-268, -2, 536, 30, pad, 15),
  ].join('');

/** A made-up massage table: its top on y = 0, its feet on y = 200. */
export const table = (runner = down(jade, pine)) =>
  [
    shadow(0, 200, 380),
    tableFrame(down(white, sand)),
    path('M-110-4H150L156 104Q20 114-116 104Z', down(white, cream, sand)),
    path('M-30-6H80L83 128H-33Z', runner),
    line('M-30 106H80M-30 116H80', honey, 3),
    at(-206, 0, { scale: 0.5 }, rolledTowel()),
    at(-154, 0, { scale: 0.5 }, rolledTowel()),
    at(-180, -44, { scale: 0.5 }, rolledTowel(clay)),
    at(-120, -16, { scale: 0.4 }, blossom(white)),
    at(206, -1, { scale: 0.5 }, oilBottle),
  ].join('');

export function massage(giver: Look, tunic: string, receiver: Look): string {
  const { body, arms } = therapist(giver, tunic);
  return shadow(0, 200, 380) + standingLegs + body + tableFrame(down(jade, pine)) + client(receiver) + arms;
}

/** The same plant leaning in from both lower corners. */
export const flanked = (plant: string, y = 640, scale = 1.3) =>
  at(
    600,
    y,
    {},
    mirrored(at(-590, 0, { turn: 8, scale }, plant), at(-620, 40, { turn: 40, scale: scale * 0.8 }, plant)),
  );

export const centreTable = (runner?: string) => at(600, 432, { scale: 0.88 }, table(runner));
export const BRONZE_RUNNER = down(clay, umber);
