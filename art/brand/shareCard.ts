import { cream, honey, night, pine, teal } from '../palette';
import { frond } from '../scenes/plants';
import { motes } from '../scenes/props';
import { at, diagonal, glow, mirrored, picture, rect } from '../svg';
import { lettering } from './lettering';
import { ON_DARK, symbol } from './symbol';

export const shareCard = picture(
  1200,
  630,
  rect(0, 0, 1200, 630, diagonal(teal, pine, night)),
  glow(600, 220, 420, honey, 0.2),
  motes(12, 1200, 260),
  at(
    600,
    670,
    {},
    mirrored(
      at(-610, 0, { turn: 2, scale: 1.3 }, frond('#17796f')),
      at(-640, 30, { turn: 34, scale: 0.9 }, frond('#22a392')),
    ),
  ),
  at(600, 300, { scale: 0.68 }, symbol(ON_DARK)),
  at(600, 430, {}, lettering('Quorela', 'title', 112, cream)),
  at(600, 506, {}, lettering('Marca a tua massagem', 'body', 36, honey)),
);
