import type { MarcoDaEstrada } from '@/rules/pass/premios';
import { alturaDoEnchimento, centrosDosMarcos, profundidadeVisivel } from './geometria';

const premios = [{ tipo: 'sessaoZero' }] as const;
const MARCOS: MarcoDaEstrada[] = [
  { nivel: 1, premios },
  { nivel: 2, premios },
  { nivel: 3, premios: [] },
  { nivel: 4, premios },
];
const CENTROS = new Map([
  [1, 54],
  [2, 174],
  [3, 326],
  [4, 406],
]);

it('interleaves only consecutive reward stops, once all are measured', () => {
  const alturas = new Map([
    [1, 200],
    [2, 180],
  ]);
  expect(centrosDosMarcos(MARCOS, alturas)).toBeNull();
  expect(centrosDosMarcos(MARCOS, alturas.set(4, 180))).toEqual(CENTROS);
});

it.each([
  [0, 50, 27],
  [1, 25, 84],
  [4, 30, 406],
  [9, 0, 406],
])('fills level %i at %i per cent down to %i', (nivel, pct, altura) => {
  expect(alturaDoEnchimento(CENTROS, nivel, pct)).toBe(altura);
});

it('reveals the road a whole row at a time', () => {
  expect([0, 39, 40].map((rolagem) => profundidadeVisivel(rolagem, 800, 400))).toEqual([320, 320, 400]);
});
