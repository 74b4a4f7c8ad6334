import { readFileSync } from 'node:fs';
import { parse } from 'opentype.js';
import { path } from '../svg';

const FONTS = {
  title: 'sora/600SemiBold/Sora_600SemiBold.ttf',
  body: 'inter/500Medium/Inter_500Medium.ttf',
};

/** Text as outlines, centred on x = 0 and standing on y = 0, so that no installed font affects the picture. */
export function lettering(text: string, face: keyof typeof FONTS, size: number, fill: string): string {
  const file = readFileSync(`node_modules/@expo-google-fonts/${FONTS[face]}`);
  const font = parse(new Uint8Array(file).buffer);
  let pen = 0;
  const outlines = [...text].map((letter) => {
    const glyph = font.charToGlyph(letter);
    const outline = glyph.getPath(pen, 0, size).toPathData(2);
    pen += Math.round(((glyph.advanceWidth ?? 0) * size) / font.unitsPerEm);
    return outline;
  });
  return `<g transform="translate(${-pen / 2})">${path(outlines.join(''), fill)}</g>`;
}
