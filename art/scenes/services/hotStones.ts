import { bronze, cocoa, honey, night, pine, sand, teal, umber, white } from '../../palette';
import { at, down, line } from '../../svg';
import { blossom, frond } from '../plants';
import {
  backdrop,
  candle,
  flanked,
  ground,
  halo,
  motes,
  rolledTowel,
  scene,
  shadow,
  steam,
  stone,
} from '../props';

export const hotStones = scene(
  backdrop(night, teal, pine),
  halo(600, 350, 250, down(honey, bronze, umber)),
  motes(16, 1200, 420),
  flanked(frond('#0a332e'), 600, 1.2),
  ground(530, umber, cocoa),
  line('M0 590H1200M0 670H1200', '#2a1a1033', 3),
  shadow(600, 578, 300),
  at(600, 236, { scale: 0.95 }, steam('#ffffff88')),
  at(600, 516, {}, stone(196, 64)),
  at(592, 420, { turn: -3 }, stone(152, 52)),
  at(608, 340, { turn: 4 }, stone(112, 42)),
  at(598, 276, { turn: -5 }, stone(72, 31)),
  at(300, 566, { scale: 1.1 }, candle(130)),
  at(204, 590, {}, candle(70)),
  at(920, 570, {}, rolledTowel()),
  at(1026, 570, {}, rolledTowel()),
  at(973, 478, {}, rolledTowel(sand)),
  at(768, 540, { scale: 1.15, turn: 14 }, blossom(white)),
);
