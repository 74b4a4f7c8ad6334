import type { LineString, Polygon } from 'geojson';
import { RAD, RAIO_DA_TERRA_KM } from '@/rules/places/esfera';
import { deUmaVez } from '../aosPoucos';
import { faixaNaEsfera, fitasDe, geometriaDasLinhas } from './linhas';
import { geometriaDaTerra, geometriaDosConcelhos } from './malhas';
import { desenrolar, type Forma } from './porAnel';
import { cortar, triangulosDe } from './triangular';

const quadrado = (de: number, a: number) => [
  [de, de],
  [a, de],
  [a, a],
  [de, a],
  [de, de],
];
const poligono = (...coordinates: number[][][]): Polygon => ({ type: 'Polygon', coordinates });
const noEquador = (...lons: number[]): LineString => ({
  type: 'LineString',
  coordinates: lons.map((lon) => [lon, 0]),
});
const cortadas = (...formas: Forma[]) => formas.map((forma) => triangulosDe(forma, cortar(forma)));

function centrosDosTriangulos(p: Float32Array) {
  return Array.from({ length: p.length / 9 }, (_, t) => {
    const media = (eixo: number) => (p[9 * t + eixo]! + p[9 * t + 3 + eixo]! + p[9 * t + 6 + eixo]!) / 3;
    return {
      raio: Math.hypot(media(0), media(1), media(2)),
      lon: Math.atan2(media(0), media(2)) / RAD,
      lat: Math.asin(media(1)) / RAD,
    };
  });
}

test('a ring runs on across the antimeridian, and back', () => {
  expect(desenrolar(noEquador(170, 179, -179, -170, 179).coordinates)).toEqual(
    [170, 179, 181, 190, 179].flatMap((lon) => [lon, 0]),
  );
});

test('land follows the curvature above the sea and leaves its holes open', () => {
  const centros = centrosDosTriangulos(
    deUmaVez(geometriaDaTerra(cortadas(poligono(quadrado(0, 40), quadrado(10, 30))), 1.0015)).posicoes,
  );
  expect(centros.length).toBeGreaterThan(100);
  expect(Math.min(...centros.map(({ raio }) => raio))).toBeGreaterThan(1);
  expect(centros.filter(({ lon, lat }) => Math.max(Math.abs(lon - 20), Math.abs(lat - 20)) < 9.9)).toEqual(
    [],
  );
});

test('a municipality without triangles keeps its number', () => {
  const malha = deUmaVez(
    geometriaDosConcelhos(
      cortadas(
        poligono(quadrado(0, 1)),
        poligono([
          [0, 0],
          [1, 1],
        ]),
        null,
        poligono(quadrado(2, 3)),
      ),
    ),
  );
  expect([...malha.indices]).toEqual([0, 0, 0, 0, 0, 0, 3, 3, 3, 3, 3, 3]);
  expect(malha.nConcelhos).toBe(4);
});

test("every ribbon vertex looks along its piece's own direction", () => {
  const { posicoes, outros, lados, vertices } = deUmaVez(
    fitasDe(deUmaVez(geometriaDasLinhas([noEquador(0, 9)]))),
  );
  expect(vertices).toBe(3 * 6);
  expect([...lados.slice(-6)]).toEqual([1, 1, -1, 1, -1, -1]);
  for (let v = 0; v < 6; v++) expect(outros[3 * v]! - posicoes[3 * v]!).toBeCloseTo(Math.sin(3 * RAD), 5);
});

test('a band has its width in kilometres, overlaps its ends and skips empty pieces', () => {
  const dezKm = 10 / RAIO_DA_TERRA_KM / RAD;
  const { posicoes } = faixaNaEsfera(deUmaVez(geometriaDasLinhas([noEquador(0, 0, dezKm)])), 2.7);
  const extensao = (eixo: number) => {
    const valores = posicoes.filter((_, i) => i % 3 === eixo);
    return (Math.max(...valores) - Math.min(...valores)) * RAIO_DA_TERRA_KM;
  };
  expect(posicoes).toHaveLength(6 * 3);
  expect(extensao(0)).toBeCloseTo(10.6);
  expect(extensao(1)).toBeCloseTo(5.4);
});
