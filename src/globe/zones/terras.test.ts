import { terrasDe } from '../testing/lugares';
import { agruparTerras, contarPessoas, idsDasTerras, type PontoNoGlobo } from './terras';
import { zonaDaTerra } from './zonaEm';

const ponto = (massagista_id: string, lat: number, terra: string | null = null): PontoNoGlobo => ({
  massagista_id,
  lat,
  lng: -9,
  terra,
});

test('points in one cell make one place, at the first point and with the first name', () => {
  const terras = agruparTerras(
    [
      ponto('a', 38.7001),
      ponto('a', 38.7004, ' Lisboa '),
      ponto('b', 38.7, 'Outra'),
      ponto('c', Number.NaN),
      ponto('b', 38.701),
    ],
    1,
  );
  expect(terras).toMatchObject({ n: 2, total: 2, ids: ['a', 'b'], nome: ['Lisboa', ''] });
  expect([...terras.lat]).toEqual([38.7001, 38.701]);
  expect([...terras.pessoas]).toEqual([2, 1]);
});

test('a coordinate that rounds to zero keeps its sign in the key', () => {
  const terras = agruparTerras([ponto('a', -0.0004), ponto('a', 0.0004), ponto('a', -0)], 1);
  expect(terras.nome.map((_, i) => zonaDaTerra(terras, i).chave)).toEqual([
    'terra:-0.000,-9.000',
    'terra:0.000,-9.000',
  ]);
});

test('a coordinate halfway between two cells goes to the one that its key names', () => {
  const lats = Array.from({ length: 400 }, (_, k) => Number((38 + k * 0.0005).toFixed(4)));
  const terras = agruparTerras(
    lats.map((lat) => ponto('a', lat)),
    1,
  );
  expect([...terras.lat]).toEqual(lats.filter((lat, k) => lat.toFixed(3) !== lats[k - 1]?.toFixed(3)));
});

test('unions count each therapist once', () => {
  const ids = Array.from({ length: 70 }, (_, k) => `m${k}`);
  const terras = terrasDe(
    { lon: 0, lat: 0, gente: ids.slice(0, 40) },
    { lon: 1, lat: 0, gente: ids.slice(31) },
  );
  expect([...terras.pessoas]).toEqual([40, 39]);
  expect(contarPessoas(terras, [0, 1])).toBe(70);
  expect(idsDasTerras(terras, [1])).toEqual(ids.slice(31));
  expect(agruparTerras([], 1)).toMatchObject({ n: 0, total: 0 });
});
