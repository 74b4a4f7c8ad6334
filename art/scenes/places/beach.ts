/*
 * Composes a beach from back to front: sky, sea, cliffs, sand, parasol and table. Later shapes
 * overlap earlier ones, so the order sets the depth.
 */
import { bronze, cream, honey, mint, moss, pine, sunlight, teal, umber } from '../../palette';
import { at, down, line, path } from '../../svg';
import { frond } from '../plants';
import { backdrop, birds, centreTable, cloud, glitter, ground, scene, sun } from '../props';

/**
 * The pole's foot is the origin, so turning the parasol tips it about that point. The bronze
 * panels reuse the canopy's scallop points and must change with it.
 */
const parasol =
  line('M0 0V-420', umber, 9) +
  path(
    'M-230-320Q-150-430 0-434Q150-430 230-320Q170-338 116-314Q58-336 0-312Q-58-336-116-314Q-170-338-230-320Z',
    cream,
  ) +
  path('M0-434Q-84-400-116-314Q-58-336 0-312ZM0-434Q150-430 230-320Q170-338 116-314Q84-400 0-434Z', bronze);

/**
 * The white shape follows nearly the same curve as the sand but about 20 higher, so painting the
 * sand over it leaves a strip of foam.
 */
export const beach = scene(
  backdrop('#7cc4bb', sunlight, honey, honey),
  sun(450, 262, 54),
  at(170, 150, {}, cloud()),
  ground(330, '#17867b', '#6fdcc1', mint),
  at(450, 330, {}, glitter(8)),
  path(
    'M1200 170L1060 180Q960 190 930 230L896 380H964Q970 280 1024 280T1080 392H1200Z',
    down('#e3a868', bronze),
  ),
  line('M960 232L1200 214M1070 270L1200 262M1100 330H1200', '#8a543640', 5),
  path('M1200 156L1060 168Q1000 172 966 202L1200 186Z', moss),
  path('M90 366L112 270Q140 246 166 280L196 366ZM206 362L220 322Q236 312 252 362Z', down('#e3a868', bronze)),
  path('M0 500Q200 450 440 480T860 462T1200 470V750H0Z', '#ffffffcc'),
  path('M0 520Q200 470 440 498T860 480T1200 492V750H0Z', down('#f6e2bb', '#d3a672')),
  at(790, 570, { turn: -9, scale: 1.06 }, parasol),
  centreTable(),
  at(300, 120, {}, birds(teal)),
  at(40, 780, { turn: 4, scale: 0.8 }, frond(pine)),
);
