import { cream, sand, white } from '../palette';
import { at, circle, down, ellipse, line, path } from '../svg';
import { HAIR, head, type Look, SKINS, type Skin } from './head';

type Joint = readonly [x: number, y: number, radius: number];

/** An arm, leg or finger that tapers from joint to joint. */
export function limb(colour: string, ...joints: Joint[]): string {
  const bones = joints.map(([x, y, radius], index) => {
    const [toX, toY, toRadius] = joints[index + 1] ?? [x, y, radius];
    const angle = Math.atan2(toY - y, toX - x);
    const side = (px: number, py: number, r: number) =>
      `${px + Math.sin(angle) * r} ${py - Math.cos(angle) * r}`;
    const corners = [
      side(x, y, radius),
      side(toX, toY, toRadius),
      side(toX, toY, -toRadius),
      side(x, y, -radius),
    ];
    return circle(x, y, radius, colour) + path(`M${corners.join('L')}Z`, colour);
  });
  return bones.join('');
}

/** A right hand from above with its forearm: the wrist at the origin, the fingers pointing up. */
export const hand = (colour: string) =>
  [
    limb(colour, [0, 420, 46], [0, 170, 38], [0, 0, 25]),
    path('M-25 4L-36-78Q0-96 38-70Q38-30 25 4Z', colour),
    limb(colour, [-12, -18, 20], [-46, -48, 12], [-64, -80, 9]),
    limb(colour, [-25, -76, 11], [-31, -118, 9.5], [-33, -148, 8]),
    limb(colour, [-5, -80, 11], [-6, -126, 9.5], [-6, -161, 8]),
    limb(colour, [13, -77, 10.5], [17, -120, 9], [19, -151, 7.5]),
    limb(colour, [28, -68, 10], [38, -102, 8], [43, -125, 7]),
  ].join('');

export const resting = (skin: Skin, hair: string, style: Look['style'], man = false): Look => ({
  skin,
  hair,
  style,
  man,
  expression: 'resting',
});

/** Lying face down on y = 0 under a towel, from x = -250 (the head) to 260. */
export function client(look: Look, towel = down(white, cream, sand), shirt?: string): string {
  const { base, shade } = look.skin;
  return [
    limb(shade, [196, -24, 13], [230, -26, 13], [256, -7, 6]),
    limb(shade, [-186, -42, 16], [-150, -40, 20]),
    path('M-164 0C-178-50-152-78-116-76C-76-74-50-58-10-58L10 0Z', shirt ?? down(base, [0.5, base], shade)),
    path(
      'M-34-63C-6-64 8-82 40-80C80-76 110-50 140-48C166-54 190-44 212-40Q220-10 214 30Q90 44-40 32Q-26-10-34-63Z',
      towel,
    ),
    line('M-20-62Q-12-10-25 32M60-52Q76-10 66 24M140-34Q150-4 146 22', '#8a543622', 4),
    limb(shade, [-168, -9, 13], [-248, -9, 9]),
    at(-204, -45, { scale: 0.36, turn: -68 }, head(look)),
    limb(shade, [-130, -42, 23], [-167, -8, 15]),
    limb(base, [-131, -45, 21], [-168, -11, 14], [-222, -7, 9], [-244, -6, 7]),
    shirt ? limb(shirt, [-130, -46, 24], [-146, -31, 21]) : '',
  ].join('');
}

/** The therapist behind the client, split in two so that the client can be drawn between body and arms. */
export function therapist(look: Look, tunic: string): { body: string; arms: string } {
  const { base, shade } = look.skin;
  const sleeve = (...joints: Joint[]) => limb(tunic, ...joints);
  return {
    body: [
      limb(shade, [-52, -262, 13], [-42, -222, 15]),
      path(
        'M-62-232L-44-204-22-238C0-238 18-232 22-210C24-170 30-140 32-112Q52-60 52 0H-62Q-60-70-54-112C-66-150-92-180-92-208Q-88-226-62-232Z',
        tunic,
      ),
      line('M-22-237L-60-170M-53-116Q-10-104 31-116', '#00000022', 5),
      at(-58, -278, { scale: 0.37, turn: -15 }, head(look)),
    ].join(''),
    arms: [
      limb(base, [-80, -206, 15], [-98, -144, 12.5], [-112, -88, 8]),
      limb(base, [-112, -85, 9], [-130, -79, 7], [-146, -72, 4]),
      sleeve([-78, -210, 18], [-88, -176, 17]),
      limb(base, [6, -212, 15], [0, -142, 13], [-48, -78, 8]),
      limb(base, [-48, -75, 9], [-68, -74, 7], [-86, -75, 4]),
      limb('#00000014', [2, -178, 19]),
      sleeve([4, -215, 19], [3, -182, 18]),
    ].join(''),
  };
}

const TROUSERS = '#123b37';

export const standingLegs = [
  limb(TROUSERS, [-30, 10, 27], [-42, 100, 19], [-40, 176, 13]),
  limb(TROUSERS, [24, 10, 27], [40, 100, 19], [62, 176, 13]),
  ellipse(-50, 188, 26, 9, cream),
  ellipse(56, 188, 25, 9, cream),
].join('');

export const MASSEUSE = resting(SKINS.brown, HAIR.black, 'bun');
export const GUEST = resting(SKINS.fair, HAIR.auburn, 'bun');
