/*
 * Checks how rings and lines are projected by recording the drawing orders instead of drawing.
 * Each case is flattened, projected from a view centred on longitude and latitude 0, and read back
 * as a string of letters. The cases cover what is visible, hidden, across the horizon and beside
 * the frame, and the last one counts the points of the graticule.
 */
import { GLOBO } from '../globo';
import { achatar, malhaDaGrelha } from './achatar';
import { projetar, vistaDe } from './projetar';

/**
 * Stands in for a path builder: M, L and Z are its moves, lines and closings. `noLimbo` counts
 * points on the edge of the globe by comparing with `GLOBO.R`, and the tests that read it keep the
 * zoom at 1.
 */
function tracar(pontos: number[][], fechados: boolean, zoom = 1) {
  const ordens: string[] = [];
  const raios: number[] = [];
  const ponto = (ordem: string) => (x: number, y: number) => {
    ordens.push(ordem);
    raios.push(Math.hypot(x - GLOBO.CX, y - GLOBO.CY));
  };
  const camada = achatar([{ type: 'LineString', coordinates: pontos }], fechados);
  projetar(camada, vistaDe(0, 0, zoom), {
    moveTo: ponto('M'),
    lineTo: ponto('L'),
    close: () => ordens.push('Z'),
  });
  return { ordens: ordens.join(''), noLimbo: raios.filter((raio) => Math.abs(raio - GLOBO.R) < 1e-6).length };
}

/**
 * From this view the horizon is at longitude 90, so the points at 89 are visible and those at 91
 * hidden. The ring crosses it at latitudes 20 and -20.
 */
const atravessa = [
  [60, -20],
  [60, 20],
  [89, 20],
  [91, 20],
  [91, -20],
  [89, -20],
];

test('a visible ring is drawn point by point, and a hidden one not at all', () => {
  expect(
    tracar(
      [
        [0, 0],
        [10, 0],
        [0, 10],
      ],
      true,
    ).ordens,
  ).toBe('MLLLZ');
  expect(
    tracar(
      [
        [170, 0],
        [180, 0],
        [170, 10],
      ],
      true,
    ).ordens,
  ).toBe('');
});

// Starting at 0 begins with a visible point, and at 3 with a hidden one. The result must not
// depend on that.
test.each([0, 3])(
  'a ring across the horizon is closed along the limb, starting from its point %d',
  (inicio) => {
    const { ordens, noLimbo } = tracar([...atravessa.slice(inicio), ...atravessa.slice(0, inicio)], true);
    expect(ordens).toMatch(/^ML+Z$/);
    // The gap along the edge is 40 degrees, from latitude 20 to -20, and 40 / 3 rounded up is 14
    // points.
    expect(noLimbo).toBe(Math.ceil(40 / 3));
  },
);

test('an open line is cut at the horizon instead', () => {
  // Four points are visible but there are six orders: one more on each side of the gap, where the
  // second M starts the line again. No point follows the edge.
  expect(tracar(atravessa, false)).toEqual({ ordens: 'MLLLML', noLimbo: 0 });
});

test('a run beyond one side of the frame shrinks to its ends', () => {
  expect(
    tracar(
      [
        [-60, 0],
        [-61, 5],
        [-62, 10],
        [-60, 15],
      ],
      false,
      2,
    ).ordens,
  ).toBe('ML');
  // With visible points around it, the run of four keeps its first and last, so six points give
  // four orders.
  expect(
    tracar(
      [
        [0, 0],
        [-60, 0],
        [-61, 5],
        [-62, 10],
        [-60, 15],
        [0, 5],
      ],
      false,
      2,
    ).ordens,
  ).toBe('MLLL');
});

test('the graticule has every meridian and parallel', () => {
  // There are 37 meridians of 33 points and 17 parallels of 73, which makes 1221 + 1241 = 2462.
  expect(malhaDaGrelha().sinLon).toHaveLength(37 * 33 + 17 * 73);
});
