import { FUNCHAL, LISBOA, MADRID, PORTO, terrasDe } from '../testing/lugares';
import { classeDoConcelho, coresDosConcelhos } from './coresDosConcelhos';
import { estatisticas, estatisticasDoPainel } from './estatisticas';
import { type MassagistaNoGlobo, passaNosFiltros } from './massagistaNoGlobo';
import { emPortugal } from './paises';
import { resumoDoGlobo } from './resumoDoGlobo';
import { zonaDaTerra, zonaEm } from './zonaEm';

const massagista = (campos: Partial<MassagistaNoGlobo>): MassagistaNoGlobo => ({
  nome: null,
  foto: null,
  servicos: [],
  certs: [],
  livre: false,
  hoje: false,
  dias: 0,
  preco: null,
  rating: null,
  reviews: 0,
  modo: null,
  ...campos,
});

const ana = massagista({
  servicos: ['shiatsu', 'facial', 'shiatsu'],
  certs: ['dgert'],
  hoje: true,
  dias: 0b1000001,
  preco: 40,
  rating: 5,
  reviews: 1,
  modo: 'ambos',
});
const rui = massagista({
  servicos: ['shiatsu'],
  livre: true,
  dias: 1,
  preco: 45,
  rating: 4,
  reviews: 3,
  modo: 'espaco',
});
const dados = new Map(Object.entries({ ana, rui }));
const terras = terrasDe(
  { ...LISBOA, nome: 'Lisboa', gente: ['ana', 'rui', 'semDados'] },
  { ...LISBOA, lat: LISBOA.lat + 0.002, nome: 'Alvalade', gente: ['ana'] },
  { ...FUNCHAL, nome: 'Funchal', gente: ['ana'] },
  { ...MADRID, nome: 'Madrid', gente: ['pepe'] },
);

test.each<[Parameters<typeof passaNosFiltros>, boolean]>([
  [[ana, 'facial', 'hoje', 'dgert'], true],
  [[ana, null, 'agora'], false],
  [[rui, 'facial', null], false],
  [[rui, null, null, 'dgert'], false],
  [[massagista({}), null, 'semana'], false],
  [[undefined, null, 'hoje'], false],
  [[undefined, '', null], true],
])('filters, case %#', (argumentos, passa) => {
  expect(passaNosFiltros(...argumentos)).toBe(passa);
});

test('the summary counts a therapist once per municipality and once in Portugal', () => {
  const { porConcelho, ...resumo } = resumoDoGlobo(terras);
  expect(resumo).toEqual({
    pessoas: 4,
    terras: 4,
    ptPessoas: 3,
    ptTerras: 3,
    concelhos: 2,
    totalConcelhos: 308,
  });
  expect([...porConcelho].filter(Boolean)).toEqual([3, 1]);
});

test("a zone's figures leave whoever has no summary out of all but the head count", () => {
  expect(estatisticas(zonaEm(LISBOA.lon, LISBOA.lat, 30, terras)!, terras, dados)).toEqual({
    ids: ['ana', 'rui', 'semDados'],
    pessoas: 3,
    livres: 1,
    precoMedio: 43,
    avaliacao: 4.3,
    domicilio: 1,
    espaco: 2,
    servicos: [
      { slug: 'shiatsu', pct: 67 },
      { slug: 'facial', pct: 33 },
    ],
    agenda: [2, 0, 0, 0, 0, 0, 1],
    perto: null,
  });
});

test('a mean rating of 3.55 rounds up', () => {
  const gente = new Map(Object.entries({ ana: { ...ana, rating: 3.55, reviews: 3 } }));
  expect(estatisticas(zonaDaTerra(terras, 1), terras, gente).avaliacao).toBe(3.6);
});

test('an empty zone points to the nearest place within 1000 km', () => {
  const vazia = (lon: number, lat: number) =>
    estatisticas({ ...zonaDaTerra(terras, 0), lon, lat, terras: [] }, terras, dados);
  expect(vazia(PORTO.lon, PORTO.lat)).toMatchObject({
    precoMedio: null,
    avaliacao: null,
    perto: { nome: 'Alvalade' },
  });
  expect(vazia(MADRID.lon, MADRID.lat + 8.99).perto?.km).toBeCloseTo(999.6, 1);
  expect(vazia(MADRID.lon, MADRID.lat + 9).perto).toBeNull();
});

test('the panel names regions, keeps to a country and takes service shares from the ids given', () => {
  expect(
    estatisticasDoPainel(terras, null, dados, []).terras.map(({ nome, regiao }) => [nome, regiao]),
  ).toEqual([
    ['Lisboa', { tipo: 'distrito', nome: 'Lisboa' }],
    ['Alvalade', { tipo: 'distrito', nome: 'Lisboa' }],
    ['Funchal', { tipo: 'ram' }],
    ['Madrid', { tipo: 'pais', nome: 'Espanha' }],
  ]);
  expect(estatisticasDoPainel(terras, emPortugal, dados, ['rui', 'outro'])).toMatchObject({
    pessoas: 3,
    nTerras: 3,
    resto: null,
    servicos: [{ slug: 'shiatsu', pct: 50 }],
  });
});

test.each([
  [[5, 3], null],
  [[4, 4], 4],
])('equal counts share a rank, and a rest of %j has %s in common', (resto, pessoas) => {
  const lugares = [9, 7, 7, 7, 5, 5, ...resto].map((gente, lon) => ({ lon, lat: 0, gente }));
  const painel = estatisticasDoPainel(terrasDe(...lugares), null, dados, []);
  expect(painel.terras.map(({ posicao }) => posicao)).toEqual([1, 2, 2, 2, 5, 5]);
  expect(painel.resto).toEqual({ terras: 2, pessoas });
});

test('municipalities are coloured by class', () => {
  expect([0, 1, 2, 3, 4, 5, 12].map(classeDoConcelho)).toEqual([0, 1, 2, 3, 3, 4, 4]);
  expect([...coresDosConcelhos(Int32Array.of(0, 9), true)]).toEqual([
    0x65, 0x4e, 0x42, 255, 0xf3, 0xcd, 0xb6, 255,
  ]);
});
