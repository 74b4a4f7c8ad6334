import { naEsfera } from '../geometry/naEsfera';
import { R_TERRA } from '../globo';
import { olharPara } from '../testing/olharPara';
import { geoDoEcra, paraOEcra, raioNoEcra } from './camara';

test.each([
  [1, [10, 0.3108, 8.1, 9.902]],
  [20, [1.45, 0.3424, 0.405, 0.7741]],
])('the camera at zoom %d', (zoom, valores) => {
  expect(Object.values(olharPara(0, 0, zoom).cam)).toEqual(valores.map((valor) => expect.closeTo(valor, 3)));
});

test('the whole globe is about 150 points in radius, and beside it there is nothing to pick', () => {
  const { cam, mm } = olharPara(0, 0, 1);
  expect(raioNoEcra(cam, 235)).toBeCloseTo(150.76);
  expect(geoDoEcra(195 + 152, 235, 390, 470, cam, mm)).toBeNull();
});

test.each([1, 20, 220])(
  'picking undoes projecting at zoom %d, with east to the right and north up',
  (zoom) => {
    const { cam, mm, mvp } = olharPara(-8, 39, zoom);
    const ponto = { lon: -8 + 30 / zoom, lat: 39 + 20 / zoom };
    const ecra = { x: 0, y: 0, a: 0 };
    paraOEcra(mvp, ...naEsfera(ponto.lon, ponto.lat, R_TERRA), 390, 470, ecra);
    expect(ecra.x).toBeGreaterThan(195);
    expect(ecra.y).toBeLessThan(235);
    expect(geoDoEcra(ecra.x, ecra.y, 390, 470, cam, mm)).toEqual({
      lon: expect.closeTo(ponto.lon, 3),
      lat: expect.closeTo(ponto.lat, 3),
    });
  },
);
