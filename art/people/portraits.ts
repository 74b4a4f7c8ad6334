/*
 * Draws head-and-shoulders portraits from small lookup tables and collects them under file names.
 * One index picks colouring, hair style, expression and outfit from lists of different lengths, so
 * the mix varies without being written out. Because the lists wrap round, inserting or reordering
 * an entry changes many generated faces. The pictures are built once, as the module loads.
 */
import { blush, bronze, cream, honey, pine, sage, sand, teal, umber, white } from '../palette';
import { at, circle, diagonal, faded, line, mirrored, type Picture, path, picture, rect } from '../svg';
import { face, HAIR, hairBehind, type Look, SKINS } from './head';

const OUTFITS = [
  { wall: ['#f8e6d2', blush], cloth: teal },
  { wall: ['#dcefe6', '#9fcdbd'], cloth: cream },
  { wall: ['#f9ecc9', honey], cloth: pine },
  { wall: ['#e3ecd8', sage], cloth: bronze },
  { wall: ['#5cb5a3', '#1d8276'], cloth: cream },
  { wall: [cream, sand], cloth: '#5f8467' },
  { wall: ['#ecc3a6', '#cf9270'], cloth: '#f3ece0' },
  { wall: ['#dbe9e8', '#a9c8c6'], cloth: umber },
];

/**
 * Wraps the index round the list, so index 10 into the eight outfits gives entry 2. The cast hides
 * that an empty list would give undefined.
 */
function pick<T>(options: readonly T[], index: number): T {
  return options[index % options.length] as T;
}

function portrait(look: Look, outfit: number): Picture {
  const { wall, cloth } = pick(OUTFITS, outfit);
  // Inside this function man is the flag from the look, not the function below. When it is left
  // out, the narrower neck and shoulders apply.
  const { skin, man } = look;
  const neck = man ? 36 : 28;
  const shoulder = man ? 156 : 136;
  const tilt = { turn: pick([-4, 3, 0], outfit) };
  const wrapped = outfit % 2 === 0;
  // Even outfits come to a point and odd ones curve. The string has no M of its own, so it must
  // follow start.
  const neckline = wrapped ? `L0 182L${neck + 12} 120` : `Q0 186 ${neck + 12} 120`;
  const start = `M${-neck - 12} 120`;
  // Back hair goes first and the face last, under one shared tilt, so the head turns as a whole
  // above an upright body. The half neck begins at x = -1 to overlap its mirror image.
  return picture(
    384,
    384,
    rect(0, 0, 384, 384, diagonal(...wall)),
    faded(0.22, circle(192, 200, 164, white)),
    at(
      192,
      180,
      { scale: 1.1 },
      at(0, 0, tilt, hairBehind(look)),
      mirrored(path(`M-1 50H${neck}V98Q${neck} 118 ${neck + 20} 124V200H-1Z`, skin.base)),
      path(`M${-neck} 60H${neck}V98Q10 124 ${-neck} 104Z`, skin.shade),
      path(
        `${start}${neckline}C${shoulder - 30} 138 ${shoulder} 140 ${shoulder + 8} 220H${-shoulder - 8}C${-shoulder} 140 ${30 - shoulder} 138 ${-neck - 12} 120Z`,
        cloth,
      ),
      line(`${start}${neckline}${wrapped ? 'M0 182L-24 214' : ''}`, cloth, 9),
      line(`${start}${neckline}${wrapped ? 'L-24 214' : ''}`, '#00000020', 9),
      at(0, 0, tilt, face(look)),
    ),
  );
}

const { fair, olive, tan, brown, deep } = SKINS;

const COLOURINGS = [
  { skin: olive, hair: HAIR.brown },
  { skin: brown, hair: HAIR.black },
  { skin: fair, hair: HAIR.auburn },
  { skin: tan, hair: HAIR.black },
  { skin: fair, hair: HAIR.blond },
  { skin: deep, hair: HAIR.black },
  { skin: olive, hair: HAIR.black },
  { skin: fair, hair: HAIR.brown },
  { skin: tan, hair: HAIR.brown },
  { skin: olive, hair: HAIR.grey },
  { skin: olive, hair: HAIR.auburn },
];

/**
 * A woman and a man with the same index share colouring, glasses and expression. Glasses fall on
 * indexes 2, 9, 16 and 23.
 */
const common = (index: number) => ({
  ...pick(COLOURINGS, index),
  glasses: index % 7 === 2,
  expression: pick(['smile', 'grin', 'grin', 'smile', 'grin'] as const, index),
});

const woman = (index: number): Look => ({
  ...common(index),
  style: pick(['long', 'curly', 'bob', 'bun', 'waves', 'lowBun'] as const, index),
});

const man = (index: number): Look => ({
  ...common(index),
  man: true,
  style: pick(['quiff', 'crop', 'quiff', 'shortCurls', 'topKnot', 'crop'] as const, index),
  beard: pick(['stubble', 'full', undefined, 'stubble', 'full'] as const, index),
});

const series = (prefix: string, count: number, lookOf: (index: number) => Look, firstOutfit: number) =>
  Array.from({ length: count }, (_, index): [string, Picture] => [
    `${prefix}-${String(index + 1).padStart(2, '0')}.webp`,
    portrait(lookOf(index), index + firstOutfit),
  ]);

/**
 * The men start at outfit 3, so m-01 does not wear the clothes of f-01, whose colouring it shares.
 */
export const portraits = Object.fromEntries([...series('f', 24, woman, 0), ...series('m', 16, man, 3)]);

export const demoPortraits = {
  'ines-carvalho.jpg': portrait({ skin: olive, hair: HAIR.brown, style: 'waves', expression: 'grin' }, 0),
  'tiago-mendes.jpg': portrait(
    { skin: tan, hair: HAIR.black, style: 'quiff', man: true, beard: 'stubble', expression: 'grin' },
    1,
  ),
  'marta-figueiredo.jpg': portrait({ skin: brown, hair: HAIR.black, style: 'curly', expression: 'grin' }, 2),
  'rui-valente.jpg': portrait(
    { skin: fair, hair: HAIR.brown, style: 'crop', man: true, beard: 'full', glasses: true },
    4,
  ),
};
