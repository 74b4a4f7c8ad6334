import { readFileSync } from 'node:fs';
import { type Font, type PathCommand, parse } from 'opentype.js';
import { path } from '../svg';

const FONTS = {
  title: 'sora/600SemiBold/Sora_600SemiBold.ttf',
  body: 'inter/500Medium/Inter_500Medium.ttf',
};

type Face = keyof typeof FONTS;

const parsed: Partial<Record<Face, Font>> = {};

function fontOf(face: Face) {
  parsed[face] ??= parse(
    new Uint8Array(readFileSync(require.resolve(`@expo-google-fonts/${FONTS[face]}`))).buffer,
  );
  return parsed[face];
}

/** The library's own `toPathData` writes NaN for a coordinate that is a hair off a whole number. */
function written({ type, ...points }: PathCommand) {
  const given: Partial<Record<string, number>> = points;
  return type + ['x1', 'y1', 'x2', 'y2', 'x', 'y'].flatMap((axis) => given[axis]?.toFixed(2) ?? []).join(' ');
}

/** False for a script that the fonts lack, such as Chinese or Arabic. */
export const canOutline = (text: string) =>
  [...text].every((letter) => fontOf('body').charToGlyphIndex(letter) > 0);

/** Text as outlines, starting at x = 0 and standing on y = 0, so that no installed font affects the picture. */
export function outlined(text: string, face: Face, size: number, fill: string) {
  let width = 0;
  const outlines = [...text].map((letter) => {
    // The body face has more alphabets.
    const font = fontOf(fontOf(face).charToGlyphIndex(letter) > 0 ? face : 'body');
    const glyph = font.charToGlyph(letter);
    const outline = glyph.getPath(width, 0, size).commands.map(written).join('');
    width += Math.round(((glyph.advanceWidth ?? 0) * size) / font.unitsPerEm);
    return outline;
  });
  return { svg: path(outlines.join(''), fill), width };
}

/** The same, centred on x = 0. */
export function lettering(text: string, face: Face, size: number, fill: string): string {
  const { svg, width } = outlined(text, face, size, fill);
  return `<g transform="translate(${-width / 2})">${svg}</g>`;
}
