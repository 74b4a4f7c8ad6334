import { curvaDaSemana } from './curvaDaSemana';
import { lugarDaLista } from './lugarDaLista';

describe('the week curve', () => {
  const AGENDA = [0, 5, 0, 0, 5, 1, 0];

  test('peaks on the first busiest day, counted from the right in a right-to-left language', () => {
    expect(curvaDaSemana(AGENDA, 700, false)?.pico).toEqual({ x: 150, y: 12 });
    expect(curvaDaSemana(AGENDA, 700, true)?.pico).toEqual({ x: 550, y: 12 });
  });

  test('never dips below zero between two empty days', () => {
    expect(curvaDaSemana(AGENDA, 700, false)?.linha).toContain(
      '250.0 108.0C283.3 108.0 316.7 108.0 350.0 108.0',
    );
  });

  test('is not drawn when nobody works', () => {
    expect(curvaDaSemana([0, 0, 0, 0, 0, 0, 0], 700, false)).toBeNull();
  });
});

test.each([
  ['under its anchor', { x: 90, y: 100 }, 900, { left: 90, top: 144, maxHeight: 340 }],
  ['above it when there is no room', { x: 2, y: 500 }, 600, { left: 12, top: 194, maxHeight: 300 }],
  ['inside the margins', { x: 300, y: 280 }, 600, { left: 142, top: 16, maxHeight: 300 }],
])('the list of countries opens %s', (_, canto, height, lugar) => {
  expect(lugarDaLista({ ...canto, h: 38 }, { width: 390, height })).toMatchObject(lugar);
});
