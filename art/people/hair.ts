import { at, circle, ellipse, line, mirrored, path, times } from '../svg';

const SHINE = '#ffffff22';

const parted = (colour: string) =>
  path('M-76 8C-96-90-40-118 0-114C40-118 96-90 76 8C66-30 34-44 6-78C-20-44-62-34-76 8Z', colour) +
  line('M-12-96Q-52-82-66-48M24-94Q54-80 66-52', SHINE, 4);

const swept = (colour: string) =>
  path('M-76 14C-100-80-48-122 6-115C66-118 94-64 75 10C70-24 54-44 38-68C10-38-52-52-76 14Z', colour) +
  line('M30-94Q-30-90-62-46', SHINE, 5);

const curls = (colour: string, count: number, spread: number, reach: number, size: number) =>
  times(count, (curl) =>
    at(0, -22, { turn: (curl / (count - 1) - 0.5) * spread }, circle(0, -reach, size, colour)),
  );

const CROP = 'M-73 2C-88-84-50-110 0-110C50-110 88-84 73 2L64-14Q62-40 52-62Q0-74-52-62Q-62-40-64-14Z';

/** Each style is what lies behind the head and what lies over it. */
export const HAIR_STYLES = {
  bun: (colour) => [circle(0, -120, 36, colour) + line('M-20-132Q0-148 20-134', SHINE, 4), parted(colour)],
  long: (colour) => [path('M-80-40C-96 40-108 110-94 170H94C108 110 96 40 80-40Z', colour), parted(colour)],
  bob: (colour) => [path('M-80-50C-104 20-104 80-72 102H72C104 80 104 20 80-50Z', colour), swept(colour)],
  waves: (colour) => [
    mirrored(path('M0-90L78-60C104-20 84 0 104 34S100 80 112 110Q116 150 70 160H0Z', colour)),
    swept(colour),
  ],
  curly: (colour) => [
    circle(0, -22, 98, colour) + curls(colour, 13, 280, 92, 30),
    curls(colour, 8, 160, 70, 24),
  ],
  lowBun: (colour) => [ellipse(62, 62, 38, 40, colour), swept(colour)],
  crop: (colour) => ['', path(CROP, colour)],
  quiff: (colour) => [
    '',
    path(CROP, colour) +
      path('M-70-56C-84-104-40-126 4-126C50-130 80-104 70-62Q40-50 6-60Q-20-62-38-74Z', colour) +
      line('M-40-90Q-6-116 46-108', SHINE, 5),
  ],
  shortCurls: (colour) => [
    '',
    path(CROP, colour) + curls(colour, 8, 140, 76, 21) + curls(colour, 5, 90, 60, 15),
  ],
  topKnot: (colour) => [
    circle(0, -118, 24, colour),
    path(CROP, colour) + line('M-30-78L-18-100M30-78L18-100M0-80V-102', SHINE, 3),
  ],
} satisfies Record<string, (colour: string) => [back: string, front: string]>;
