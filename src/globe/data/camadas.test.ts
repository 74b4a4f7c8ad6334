import { geoArea, geoContains } from 'd3-geo';
import { deUmaVez } from '../aosPoucos';
import { geometriaDaTerra } from '../geometry/malhas';
import { DISTRITOS } from '../zones/zona';
import { camada, carregarEmFundo, malhaInterior, propriedadesDe, temCamada } from './camadas';
import { areasCortadas } from './cortes';
import { PAIS, tabelaDeNomes } from './nomes';

function areaDosTriangulos(p: Float32Array): number {
  let area = 0;
  for (let i = 0; i < p.length; i += 9) {
    const lado = (v: number) =>
      Math.hypot(...[0, 1, 2].map((e) => p[i + 3 * v + e]! - p[i + 3 * ((v + 1) % 3) + e]!));
    const s = (lado(0) + lado(1) + lado(2)) / 2;
    area += Math.sqrt(Math.max(0, s * (s - lado(0)) * (s - lado(1)) * (s - lado(2))));
  }
  return area;
}

test('a background load calls back once, and not for what is decoded or cannot be', () => {
  jest.useFakeTimers();
  const feito = jest.fn();
  carregarEmFundo('mundo110', undefined, feito);
  carregarEmFundo('mundo110', 'inexistente', feito);
  expect(temCamada('mundo110')).toBe(false);
  jest.runAllTimers();
  carregarEmFundo('mundo110', 'countries', feito);
  jest.runAllTimers();
  expect(feito).toHaveBeenCalledTimes(1);
  expect(camada('mundo110')).toBe(camada('mundo110', 'countries'));
  jest.useRealTimers();
});

test('a filtered mesh is kept under its name, apart from the plain one', () => {
  const tudo = malhaInterior('mundo110', undefined, { nome: 'teste', arco: () => true });
  expect(malhaInterior('mundo110', undefined, { nome: 'teste', arco: () => false })).toBe(tudo);
  expect(temCamada('mundo110', undefined, true)).toBe(false);
});

test.each(['mundo110', 'mundo50'] as const)('%s fills the lands that cross the antimeridian', (fonte) => {
  for (const pais of camada(fonte).features.filter(({ properties }) =>
    /ATA|RUS|FJI/.test(properties.a ?? ''),
  )) {
    const { posicoes } = deUmaVez(
      geometriaDaTerra(areasCortadas(fonte, (lado) => lado.properties === pais.properties)),
    );
    expect(areaDosTriangulos(posicoes) / geoArea(pais)).toBeCloseTo(1, 1);
  }
});

test('every country, district and municipality has its label point on its own land', () => {
  const areas = [camada('mundo50'), camada('portugal'), camada('portugal', 'distritos')].flatMap(
    (c) => c.features,
  );
  const fora = areas.filter((area) => !geoContains(area, [area.properties.lx ?? 0, area.properties.ly ?? 0]));
  expect(fora.map((area) => area.properties)).toEqual([]);
});

test('the map in use and the approximate one give the same 308 stored keys, in one order', () => {
  const chave = ({ n, d }: { n?: string; d?: string }) => `${n}|${d}`;
  const chaves = propriedadesDe('portugal').map(chave);
  const aproximados: { properties: object }[] =
    require('./portugalAproximado.json').objects.concelhos.geometries;
  expect(new Set(chaves).size).toBe(308);
  expect(aproximados.map(({ properties }) => chave(properties))).toEqual(chaves);
  expect(new Set(propriedadesDe('portugal', 'distritos').map(({ d }) => d))).toEqual(
    new Set(Object.keys(DISTRITOS)),
  );
});

test('the names table spells the countries as the world layer does', () => {
  const paises = tabelaDeNomes().nomes.filter(([tipo]) => tipo === PAIS);
  expect(paises.map(([, texto]) => texto)).toEqual(propriedadesDe('mundo50').map(({ n }) => n));
});
