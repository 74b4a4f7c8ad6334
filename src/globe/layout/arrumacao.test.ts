/*
 * Checks how places become pills and clusters, which markers answer a tap, and where places land
 * on the screen. The layout tests set positions by hand through `dispor`, so that gaps come out in
 * exact points. The last two run `projetar` with a test camera instead.
 */
import { paraOEcra } from '../camera/camara';
import { naEsfera } from '../geometry/naEsfera';
import { type LugarDeTeste, PORTO, terrasDe } from '../testing/lugares';
import { olharPara } from '../testing/olharPara';
import {
  arrumar,
  CHEIA,
  CIRCULO,
  COMPACTA,
  criarArrumacao,
  esconderDebaixoDaUI,
  grupoEm,
  membros,
} from './arrumacao';
import { projetar } from './projetar';

const medir = (nome: string) => (nome ? 80 : 30);

/** Places along one line of the screen, with full pills 80 points wide and compact ones 30. */
function dispor(lugares: [x: number, gente: LugarDeTeste['gente']][], escolhida = -1) {
  const terras = terrasDe(...lugares.map(([, gente], lon) => ({ lon, lat: 0, nome: 'Vila', gente })));
  const A = criarArrumacao(terras, medir);
  // Takes the place of `projetar`: `arrumar` passes over a place whose `vis` is 0.
  A.sx.set(lugares.map(([x]) => x));
  A.sy.fill(100);
  A.vis.fill(1);
  A.escolhida = escolhida;
  arrumar(terras, A);
  const grupos = Array.from({ length: A.nGrupos }, (_, g) => [A.gTipo[g], membros(A, g), A.gPessoas[g]]);
  return { A, grupos };
}

// The fuller pill ends at 40. With its margin, a full pill at 83 starts at 83 - 40 - 3 = 40 and
// only touches it; at 82 it overlaps. Below 40 + 15 + 3 = 58 even a compact one is too close, so
// 57 joins, and the shared 'a' counts once.
test.each([
  [
    83,
    [
      [CHEIA, [1], 2],
      [CHEIA, [0], 1],
    ],
  ],
  [
    82,
    [
      [CHEIA, [1], 2],
      [COMPACTA, [0], 1],
    ],
  ],
  [57, [[CIRCULO, [1, 0], 2]]],
])('a place %d points from a fuller one takes the largest form that fits', (x, esperados) => {
  expect(
    dispor([
      [x, ['a']],
      [0, ['a', 'b']],
    ]).grupos,
  ).toEqual(esperados);
});

test('the selected place comes first and takes nobody in', () => {
  // The selected pill is left out of the grid, so place 0 opens a group on the same spot and place
  // 2 joins that: 5 + 2 = 7.
  expect(
    dispor(
      [
        [0, 5],
        [0, 1],
        [0, 2],
      ],
      1,
    ).grupos,
  ).toEqual([
    [CHEIA, [1], 1],
    [CIRCULO, [0, 2], 7],
  ]);
});

test("a cluster gathers by its first pill's box, and only then becomes a circle", () => {
  // The first pill ends at 140, and the compact one at 155 starts at 137 with its margin, so it
  // joins. The final circle, of radius 17, ends at 117 and would have missed it.
  const { A, grupos } = dispor([
    [100, 148],
    [100, 1],
    [155, 1],
  ]);
  expect(grupos).toEqual([[CIRCULO, [0, 1, 2], 150]]);
  expect([...A.gCaixa.slice(0, 4)]).toEqual([83, 83, 34, 34]);
});

test('a tap reaches ten points, but not a marker under a control', () => {
  const { A } = dispor([[100, 1]]);
  expect([grupoEm(A, 150, 100), grupoEm(A, 150.5, 100)]).toEqual([0, -1]);
  // The last three numbers make no whole box and are ignored. The first box only touches the
  // pill's edge at 140.
  esconderDebaixoDaUI(A, [140, 0, 50, 200, 0, 0, 999]);
  expect(grupoEm(A, 100, 100)).toBe(0);
  esconderDebaixoDaUI(A, [139, 0, 50, 200]);
  expect(grupoEm(A, 100, 100)).toBe(-1);
});

test('places fade in over the horizon and are dropped far off screen', () => {
  const terras = terrasDe(...[0, 80.357, 83, 180, 5].map((lon) => ({ lon, lat: 0, gente: 1 })));
  const A = criarArrumacao(terras, medir);
  const visiveis = (zoom: number) => {
    const { cam, mvp } = olharPara(0, 0, zoom);
    projetar(terras, A, mvp, cam.d, 390, 470);
    return [...A.vis];
  };
  expect(visiveis(1)).toEqual([1, expect.closeTo(0.5), 0, 0, 1]);
  // The globe's radius is now 4500 points, which puts 5 degrees about 392 from the middle, beyond
  // the 195 + 80 still laid out.
  expect(visiveis(30)).toEqual([1, 0, 0, 0, 0]);
});

test('a place is projected where the camera puts any other point', () => {
  const terras = terrasDe({ ...PORTO, gente: 1 });
  const A = criarArrumacao(terras, medir);
  const { cam, mvp } = olharPara(-10, 39, 20);
  const ponto = { x: 0, y: 0, a: 0 };
  projetar(terras, A, mvp, cam.d, 390, 470);
  paraOEcra(mvp, ...naEsfera(PORTO.lon, PORTO.lat, terras.raio), 390, 470, ponto);
  expect([A.sx[0], A.sy[0]]).toEqual([expect.closeTo(ponto.x), expect.closeTo(ponto.y)]);
});
