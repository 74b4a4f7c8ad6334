import { geoContains } from 'd3-geo';
import { RAD } from '@/rules/places/esfera';
import { PAISES_ABERTOS } from '@/rules/places/paises';
import { ATLANTICO, CASCAIS, FARO, FUNCHAL, LISBOA, MADRID, PORTO, terrasDe } from '../testing/lugares';
import { centroDe, raioDa } from './areas';
import { contornoEm } from './contornoEm';
import { emPais, feicaoDoPais, paisesComGente, vistaDoPais } from './paises';
import {
  concelhoDaZona,
  zonaDaTerra,
  zonaDoCirculo,
  zonaDoLugar,
  zonaDoPaisIso,
  zonaEm,
  zonaNoutrasTerras,
} from './zonaEm';

const terras = terrasDe(...[LISBOA, CASCAIS, PORTO, MADRID].map((lugar) => ({ ...lugar, gente: 1 })));

test.each([
  [LISBOA, 25.9, { tipo: 'distrito', chave: 'distrito:11', nome: 'Lisboa', pai: 'Portugal', terras: [0, 1] }],
  [LISBOA, 26, { tipo: 'concelho', chave: 'concelho:Lisboa|11', pai: 'Lisboa', terras: [0] }],
  [FUNCHAL, 1, { tipo: 'regiao', chave: 'distrito:RAM', nome: 'Madeira', terras: [] }],
  [MADRID, 90, { tipo: 'pais', chave: 'pais:ESP', nome: 'Espanha', pai: null, terras: [3] }],
  [{ lon: -175, lat: 67 }, 1, { chave: 'pais:RUS', raio: 0.3 }],
])('the zone under %o at zoom %d', ({ lon, lat }, zoom, esperada) => {
  expect(zonaEm(lon, lat, zoom, terras)).toMatchObject(esperada);
});

test.each([1, 30])('the zone of Funchal at zoom %d is framed without the Selvagens', (zoom) => {
  expect(zonaEm(FUNCHAL.lon, FUNCHAL.lat, zoom, null)?.raio).toBeLessThan(0.5 * RAD);
});

test('there is no zone and no outline at sea', () => {
  expect(zonaEm(ATLANTICO.lon, ATLANTICO.lat, 30, terras)).toBeNull();
  expect(contornoEm(ATLANTICO.lon, ATLANTICO.lat)).toBeNull();
});

test("Portugal holds the seaside places that the world layer's outline leaves out", () => {
  expect(geoContains(feicaoDoPais('PT')!.feicao, [CASCAIS.lon, CASCAIS.lat])).toBe(false);
  expect(zonaDoPaisIso('pt', terras)?.terras).toEqual([0, 1, 2]);
  expect(zonaDoCirculo(terras, [1, 2], 30)?.chave).toBe('pais:PRT');
  expect(paisesComGente(terras)).toEqual(new Set(['Portugal', 'Espanha']));
});

test.each([
  ['Zadar', 15.2314, 44.1194, 'HR'],
  ['Torremolinos', -4.4998, 36.622, 'ES'],
  ['Ayamonte, across the river', -7.4032, 37.2094, 'ES'],
  ['Nicosia', 33.3667, 35.1753, 'CY'],
  ['Kyrenia', 33.3236, 35.3364, 'CY'],
  ['a quay in Madalena', -28.7, 38.5167, 'PT'],
])('%s counts in its own country, for the panel and for the zone alike', (_, lon, lat, codigo) => {
  const lugar = terrasDe({ lon, lat, gente: 1 });
  expect(PAISES_ABERTOS.filter((outro) => emPais(lon, lat, outro))).toEqual([codigo]);
  expect(PAISES_ABERTOS.filter((outro) => zonaDoPaisIso(outro, lugar)?.terras.length)).toEqual([codigo]);
  expect(zonaDoLugar({ lon, lat }, lugar)?.terras).toEqual([0]);
});

test.each([
  [[0], 26, 'concelho:Lisboa|11'],
  [[0], 25, 'distrito:11'],
  [[0, 1], 26, 'distrito:11'],
  [[0, 3], 26, 'pais:PRT'],
  [[], 26, undefined],
])('a cluster of places %j at zoom %d opens %s', (membros, zoom, chave) => {
  expect(zonaDoCirculo(terras, membros, zoom)?.chave).toBe(chave);
});

test('a nameless place takes its name from its municipality, if it has one', () => {
  const [cascais, madrid] = [zonaDaTerra(terras, 1), zonaDaTerra(terras, 3)];
  expect(cascais).toMatchObject({ nome: 'Cascais', pai: 'Cascais, Lisboa' });
  expect(madrid).toMatchObject({ nome: '', pai: null });
  expect([cascais, madrid].map(concelhoDaZona)).toEqual(['concelho:Cascais|11', null]);
});

test.each([
  [zonaEm(LISBOA.lon, LISBOA.lat, 26, terras), [1, 2]],
  [zonaEm(LISBOA.lon, LISBOA.lat, 25, terras), [1, 2, 3]],
  [zonaDoPaisIso('PT', terras), [1, 2, 3, 4]],
  [zonaDaTerra(terras, 0), [2]],
])('zone %#, when people are read again, counts whoever is new in a new place of it', (zona, esperadas) => {
  const lugares = [MADRID, { lon: -9.18, lat: 38.72 }, LISBOA, CASCAIS, PORTO];
  const novas = terrasDe(...lugares.map((lugar) => ({ ...lugar, gente: 1 })));
  expect(zonaNoutrasTerras(zona!, novas).terras).toEqual(esperadas);
});

test('choosing an open country flies to that country', () => {
  const erradas = PAISES_ABERTOS.filter((codigo) => {
    const vista = vistaDoPais(codigo);
    return !vista || !emPais(vista.lon, vista.lat, codigo);
  });
  expect(erradas).toEqual([]);
  // Framed with its overseas lands, France would get the least zoom.
  expect(vistaDoPais('FR')?.zoom).toBeGreaterThan(7);
  expect([vistaDoPais('XX'), zonaDoPaisIso('XX', null), emPais(0, 0, 'XX')]).toEqual([null, null, false]);
});

test('a box across the antimeridian is measured the short way', () => {
  expect(centroDe({ props: {}, caixa: [170, 0, -170, 0] })).toEqual({ lon: -180, lat: 0 });
  expect(raioDa({ caixa: [170, 0, -170, 0] })).toBeCloseTo(10 * RAD);
});

test('an outline is split by the kind of border that it runs along', () => {
  const faro = contornoEm(FARO.lon, FARO.lat);
  expect(faro?.exterior).toHaveProperty('coordinates.0');
  expect(faro?.concelho).toHaveProperty('coordinates.0');
  expect(faro?.distrito?.coordinates).toEqual([]);
  expect(contornoEm(MADRID.lon, MADRID.lat)).toEqual({
    exterior: feicaoDoPais('ES')?.feicao,
    distrito: null,
    concelho: null,
  });
});
