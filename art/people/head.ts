import { cream, gold, white } from '../palette';
import { circle, clipped, ellipse, faded, glow, line, mirrored, path, ring } from '../svg';
import { HAIR_STYLES } from './hair';

export const SKINS = {
  fair: { base: '#f3cdb0', shade: '#dfa98a', lips: '#c4675c' },
  olive: { base: '#e3b08a', shade: '#c98e68', lips: '#b25a4c' },
  tan: { base: '#c98f66', shade: '#ab6f4a', lips: '#97473b' },
  brown: { base: '#a26a47', shade: '#845033', lips: '#74352d' },
  deep: { base: '#7d4e36', shade: '#603824', lips: '#572722' },
};
export type Skin = (typeof SKINS)[keyof typeof SKINS];

export const HAIR = {
  black: '#231a18',
  brown: '#4a2c1d',
  auburn: '#8a4526',
  blond: '#c0914c',
  grey: '#a9a5a0',
};

export interface Look {
  skin: Skin;
  hair: string;
  style: keyof typeof HAIR_STYLES;
  man?: boolean;
  beard?: 'full' | 'stubble';
  glasses?: boolean;
  expression?: 'resting' | 'smile' | 'grin';
}

const INK = '#2a1a10';
const OVAL = 'M-70-20C-70-125 70-125 70-20C70 40 46 90 0 94C-46 90-70 40-70-20Z';
const SQUARE =
  'M-71-20C-71-125 71-125 71-20C71 20 68 50 54 72Q32 100 0 100Q-32 100-54 72C-68 50-71 20-71-20Z';
const BEARD = 'M-71-4Q-74 112 0 110Q74 112 71-4L64 0Q60 40 38 46Q20 34 0 39Q-20 34-38 46Q-60 40-64 0Z';
const EYE = 'M17 0Q29-15 45-2Q31 7 17 0Z';

function eye({ expression, man }: Look): string {
  if (expression === 'resting') return line('M17-1Q31 11 46-2', INK, 3.6);
  return (
    path(EYE, cream) +
    clipped(EYE, circle(30, -4, 7.6, INK)) +
    line(man ? 'M17-1Q29-15 45-2' : 'M17-1Q29-15 45-3L49-6', INK, man ? 2.6 : 3.4)
  );
}

function mouth({ expression, man, skin, beard }: Look): string {
  const shaven = beard === 'full' ? path('M-29 51Q0 46 29 51Q24 74 0 74T-29 51Z', skin.base) : '';
  if (expression === 'grin') {
    return (
      shaven +
      path('M-25 51Q0 54 25 51Q18 72 0 72T-25 51Z', skin.lips) +
      path('M-20 54Q0 57 20 54Q14 64 0 64T-20 54Z', white)
    );
  }
  if (man) return shaven + line('M-20 55Q0 68 20 55', skin.lips, 4);
  return (
    path('M-22 53Q-8 50 0 53Q8 50 22 53Q14 69 0 69T-22 53Z', skin.lips) +
    line('M-22 53Q0 64 22 53', '#2a1a1055', 1.8)
  );
}

export const hairBehind = ({ style, hair }: Look) => HAIR_STYLES[style](hair)[0];

/** A face seen from the front, about 150 wide and 210 high, centred between the eyes. */
export function face(look: Look): string {
  const { skin, hair, man, beard, glasses, expression } = look;
  const outline = man ? SQUARE : OVAL;
  return [
    mirrored(ellipse(71, 10, 11, 18, skin.shade), man ? '' : ring(73, 36, 8, gold, 3)),
    path(outline, skin.base),
    clipped(
      outline,
      glow(92, 20, 70, skin.shade, 0.8, 170),
      mirrored(glow(42, 30, 30, '#d9604c', man ? 0.14 : 0.28)),
    ),
    beard === 'full' ? path(BEARD, hair) : '',
    beard === 'stubble' ? clipped(outline, faded(0.26, path(BEARD, hair))) : '',
    mirrored(eye(look), line('M16-23Q32-32 50-22', hair === HAIR.grey ? '#6f6a66' : hair, man ? 6 : 4)),
    expression === 'resting' ? '' : circle(-28, -6, 1.8, white) + circle(32, -6, 1.8, white),
    line('M6 4Q7 16 12 26Q10 35-5 33', skin.shade, 3.6),
    mouth(look),
    glasses ? mirrored(ring(32, -1, 24, '#5a3b1c', 3, 21), line('M0-7Q5-7 8-4M56-5L70-9', '#5a3b1c', 3)) : '',
    HAIR_STYLES[look.style](hair)[1],
  ].join('');
}

export const head = (look: Look) => hairBehind(look) + face(look);
