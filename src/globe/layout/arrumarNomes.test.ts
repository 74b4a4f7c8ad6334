/*
 * Checks which names the map shows at a zoom, and where each goes when its own point is taken.
 * `colocar` runs the whole path from table to placed names, with the camera over longitude and
 * latitude 0. Results keep the order of placing, so they also show which name had priority.
 */
import { CONCELHO, DISTRITO, type LinhaDeNome, PAIS, REGIAO } from '../data/nomes';
import { CORES_NOMES, pintarGlifos } from '../sheets/glifos';
import { olharPara } from '../testing/olharPara';
import { pincelFalso } from '../testing/pincelFalso';
import { arrumarNomes, criarArrumados } from './arrumarNomes';
import { marcarComGente, nomesDoMapa } from './nomesDoMapa';

/** Each name placed, with how far below the view's centre it is written. */
function colocar(tabela: LinhaDeNome[], zoom: number, caixas: number[] = [], comGente: string[] = []) {
  const nomes = nomesDoMapa(tabela);
  marcarComGente(nomes, new Set(comGente));
  const glifos = pintarGlifos(nomes, pincelFalso, 1, CORES_NOMES.claro);
  const { cam, mm, mvp } = olharPara(0, 0, zoom);
  const arrumados = criarArrumados(8);
  arrumarNomes(nomes, glifos, zoom, mm, mvp, cam.d, 390, 470, 1, caixas, caixas.length / 4, arrumados);
  return Array.from({ length: arrumados.n }, (_, m) => [nomes.texto[arrumados.i[m]!], arrumados.y[m]! - 235]);
}

/**
 * '99' never appears because a district without a known name is dropped from the table. 'Longe' is
 * large enough, but the cosine of 82 degrees is about 0.139, under the 0.15 a name needs.
 */
const tabela: LinhaDeNome[] = [
  [CONCELHO, 'Olhão', 0, 0, 0.003],
  [REGIAO, 'Huelva', 0, 0, 0.065],
  [DISTRITO, '99', 0, 0, 0.02],
  [DISTRITO, '08', 0, 0, 0.02],
  [PAIS, 'Portugal', 0, 0, 0.06],
  [PAIS, 'Longe', 82, 0, 0.5],
];

// A country needs 26 points of radius: 'Portugal' has 9 at zoom 1 and 27 at zoom 3. Its range ends
// just before 12, which frees the centre for '08'. At 45 the district's range ends too, and
// 'Huelva' measures about 438, over its limit of 420.
test.each([
  [1, []],
  [3, [['Portugal', 0]]],
  [
    11.9,
    [
      ['Portugal', 0],
      ['08', -14],
      ['Huelva', 14],
    ],
  ],
  [
    12,
    [
      ['08', 0],
      ['Huelva', -14],
    ],
  ],
  [45, [['Olhão', 0]]],
])('the names at zoom %d', (zoom, esperados) => {
  expect(colocar(tabela, zoom)).toEqual(esperados);
});

test('only a country with people steps aside from a marker', () => {
  // Covers 222 to 248 down the screen. A name moved up by 22 ends at 220, just clear of it.
  const marcador = [180, 222, 30, 26];
  expect(colocar(tabela, 3, marcador)).toEqual([]);
  expect(colocar(tabela, 3, marcador, ['Portugal'])).toEqual([['Portugal', -22]]);
});

test('a name steps aside only as far as its own land runs', () => {
  // At zoom 8 these reaches are 12 points up, 48 down and 24 to each side, so the step of 22 up is
  // refused and the one down is allowed.
  const estreito: LinhaDeNome[] = [[PAIS, 'Portugal', 0, 0, 0.06, [0.01, 0.04, 0.02, 0.02]]];
  expect(colocar(estreito, 8, [180, 222, 30, 26], ['Portugal'])).toEqual([['Portugal', 22]]);
  expect(colocar(estreito, 8, [180, 190, 30, 90], ['Portugal'])).toEqual([]);
});

test('at most forty names are placed, the larger areas first', () => {
  // Neighbours are about 39 points apart and all lie within the view, so it is the cap that leaves
  // out the smallest twenty.
  const muitos = Array.from(
    { length: 60 },
    (_, i): LinhaDeNome => [
      CONCELHO,
      String(i),
      (i % 8) * 0.3 - 1,
      Math.floor(i / 8) * 0.3 - 1,
      0.01 + i / 1e4,
    ],
  );
  expect(colocar(muitos, 50).map(([texto]) => Number(texto))).toEqual(
    Array.from({ length: 40 }, (_, k) => 59 - k),
  );
});
