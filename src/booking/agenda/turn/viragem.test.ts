import { arrastarFolha, deslocamentoDe, novaViragem, viragemPassa } from './viragem';

it('lifts this month going forward, and lowers the previous one going back', () => {
  expect(novaViragem(100, 1)).toMatchObject({ deCima: 100, deBaixo: 101 });
  expect(novaViragem(100, -1)).toMatchObject({ deCima: 99, deBaixo: 100 });
  expect([deslocamentoDe(0.25, 1), deslocamentoDe(0.25, -1)]).toEqual([0.25, 0.75]);
});

it.each([
  [0, 0.1, 0.08],
  [0.5, 0.1, 0.635],
  [1.01, 0.5, 1.04],
  [1, 5, 1.12],
  [0, -5, -0.03],
])('a sheet at %d dragged by %d is at %d', (progresso, delta, esperado) => {
  expect(arrastarFolha(progresso, delta)).toBeCloseTo(esperado);
});

it.each([
  [0.05, 1, true],
  [0.95, -1, false],
  [0.45, 0, false],
  [0.45, 0.5, true],
])('released at %d with speed %d, the turn passes: %s', (progresso, velocidade, passa) => {
  expect(viragemPassa(progresso, velocidade)).toBe(passa);
});
