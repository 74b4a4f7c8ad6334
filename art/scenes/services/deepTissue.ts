import { cocoa, gold, night, pine, teal } from '../../palette';
import { resting } from '../../people/figures';
import { HAIR, SKINS } from '../../people/head';
import { at, circle, glow, line, rect, times } from '../../svg';
import { potted } from '../plants';
import { backdrop, ground, lantern, massage, scene } from '../props';

const { olive, deep } = SKINS;

export const deepTissue = scene(
  backdrop(cocoa, '#6e412a'),
  times(20, (slat) => rect(slat * 62 - 10, 0, 38, 750, '#d6a08114')),
  glow(580, 380, 560, gold, 0.5),
  times(4, (wave) => circle(570, 420, 150 + wave * 72, '#ecc77d26')),
  ground(690, '#3a2216', night),
  at(1130, 720, { scale: 1.05 }, potted(pine)),
  at(
    630,
    540,
    { scale: 1.28 },
    massage(
      { ...resting(deep, HAIR.black, 'crop', true), beard: 'full' },
      teal,
      resting(olive, HAIR.brown, 'quiff', true),
    ),
  ),
  line('M150 0V150', night, 4),
  at(150, 296, { scale: 1.1 }, lantern),
);
