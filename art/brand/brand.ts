import { bronze, clay, cream, gold, honey, jade, night, pine, teal, white } from '../palette';
import { at, diagonal, glow, picture, rect } from '../svg';
import { lettering } from './lettering';
import { flatSymbol, ON_DARK, ON_LIGHT, ON_TEAL, symbol } from './symbol';

const name = (size: number, fill: string) => lettering('Quorela', 'title', size, fill);

const logo = (mark: string, ink: string) =>
  picture(569, 459, at(284.5, 292, { scale: 0.96 }, mark), at(284.5, 428, {}, name(134, ink)));

const ambient = (canvas: string, ...lights: string[]) =>
  picture(720, 1440, rect(0, 0, 720, 1440, canvas), ...lights);

export const brand = {
  'lotus.png': picture(535, 300, at(267.5, 300, {}, symbol(ON_LIGHT))),
  'wordmark.png': picture(569, 160, at(284.5, 128, {}, name(132, pine))),
  'logo-claro.png': logo(symbol(ON_LIGHT), pine),
  'logo-escuro.png': logo(symbol(ON_DARK), cream),
  'lotus-claro.webp': picture(534, 300, at(267, 300, {}, symbol(ON_LIGHT))),
  'lotus-escuro.webp': picture(534, 300, at(267, 300, {}, symbol(ON_DARK))),
  'ambiente-claro.webp': ambient(
    '#f2f1ef',
    glow(640, 40, 760, '#f8dfc0', 0.75),
    glow(-60, 700, 620, jade, 0.09),
    glow(700, 1400, 700, clay, 0.2),
    glow(60, 120, 460, white, 0.5),
  ),
  'ambiente-escuro.webp': ambient(
    '#0f1311',
    glow(640, 20, 780, teal, 0.36),
    glow(-80, 760, 600, gold, 0.05),
    glow(700, 1440, 700, bronze, 0.11),
  ),
};

const tile = (radius: number) => rect(0, 0, 1024, 1024, diagonal('#187a70', pine, night), radius);

export const appIcons = {
  'icon.png': picture(
    1024,
    1024,
    tile(0),
    glow(512, 450, 470, honey, 0.16),
    at(512, 716, { scale: 1.46 }, symbol(ON_TEAL)),
  ),
  // Android may mask the foreground to a circle, so it keeps to the middle of the square.
  'adaptive-icon.png': picture(1024, 1024, at(512, 650, { scale: 0.98 }, symbol(ON_LIGHT))),
  // The watermark crops this picture to its middle.
  'monochrome-icon.png': picture(1024, 1024, at(512, 668, { scale: 1.04 }, flatSymbol(white))),
  'notification-icon.png': picture(96, 96, at(48, 73, { scale: 0.17 }, flatSymbol(white))),
  'splash.png': picture(800, 800, at(400, 579, { scale: 640 / 535 }, symbol(ON_LIGHT))),
  'favicon.png': picture(
    96,
    96,
    at(0, 0, { scale: 96 / 1024 }, tile(230), at(512, 750, { scale: 1.7 }, symbol(ON_TEAL))),
  ),
};
