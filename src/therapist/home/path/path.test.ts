import { diaEMesUtc } from './diaEMesUtc';
import { enchimento, escaloesAoRedor, faltaPara } from './escadaDaComissao';
import { proximoPremio } from './proximoPremio';

it.each([
  [0, 300, { nivel: 1, pr: 700 }],
  [31, 31_000, null],
  [40, 40_000, null],
  [42, 42_500, { nivel: 45, pr: 2500 }],
])('finds the next reward in sight from level %i', (nivel, total, esperado) => {
  expect(proximoPremio({ nivel, total })).toEqual(esperado && expect.objectContaining(esperado));
});

it.each([
  ['pt', '14 mar.'],
  ['en-US', 'Mar 14'],
])('names the month of a Lisbon date in %s', (locale, esperado) => {
  expect(diaEMesUtc('2027-03-14T00:30:00Z', locale)).toBe(esperado);
});

describe('the commission ladder', () => {
  it('gives each segment half of the track', () => {
    expect([0, 5000, 20_000, 25_000, 45_000].map(enchimento)).toEqual([0, 0.125, 0.5, 0.75, 1]);
  });

  it.each([
    [500, undefined, 20],
    [450, undefined, 20],
    [400, 20, 30],
    [300, 30, undefined],
  ])('places a rate of %i', (bps, atingido, seguinte) => {
    const escaloes = escaloesAoRedor(bps);
    expect([escaloes.atingido?.nivel, escaloes.seguinte?.nivel]).toEqual([atingido, seguinte]);
  });

  it('asks for the bookings as well as the level', () => {
    const escalao = { nivel: 20, bps: 400, marcacoes: 100 };
    expect(faltaPara(escalao, { total: 21_000, marcacoes: 99 })).toEqual({
      pr: 0,
      count: 1,
      atingido: false,
    });
  });
});
