/*
 * Checks the pure geometry of doors, staggered entrance and panel with fixed inputs.
 */
import { medidasDaPorta, partidaDoPainel, progressoNaJanela } from './geometria';

it('keeps doors upright on a phone, and flattens them where six weeks would not fit', () => {
  // The side is (350 - 24 - 36) / 7 - 0.5 = 40.9, and 41 × 1.12 stays under the limit of 65.
  expect(medidasDaPorta({ width: 350, height: 600 }, Math.round)).toEqual({ lado: 41, altura: 46 });
  expect(medidasDaPorta({ width: 984, height: 600 }, Math.round)).toEqual({ lado: 132, altura: 65 });
  // A small tablet on its side.
  expect(medidasDaPorta({ width: 560, height: 397 }, Math.round)).toEqual({ lado: 71, altura: 36 });
});

it('brings the sixth week and the ninth item of a day fully to rest', () => {
  expect([progressoNaJanela(1, 5 * 0.085, 0.6), progressoNaJanela(1, 8 * 0.09, 0.35)]).toEqual([1, 1]);
  expect(progressoNaJanela(0.3, 0, 0.6)).toBe(0.5);
});

it('starts the panel on the centre of its door', () => {
  const porta = { x: 10, y: 100, width: 40, height: 50 };
  // The larger ratio wins, 40/400 over 50/600, and dx is 10 + 20 - 200.
  expect(partidaDoPainel(porta, { width: 400, height: 600 })).toEqual({ escala: 0.1, dx: -170, dy: -175 });
});
