import { dominioDe, eContaGoogleObvia } from './beta/contaGoogle';
import { citacao } from './community/citacao';
import { destinoDeEntrar } from './destinoDeEntrar';
import { piso } from './floor/piso';
import { trocosEmGradiente } from './kit/gradiente';
import { proximaVolta } from './orbit/geometria';
import { escolherRostos } from './orbit/rostos';
import { estaNoEcra } from './scroll/estaNoEcra';
import { environmentLabel } from './tiles/environments';

test.each([
  [{ session: null, role: 'cliente' }, '/login'],
  [{ session: {}, role: 'cliente', contaDaCasa: true }, '/casa'],
  [{ session: {}, role: 'massagista' }, '/massagista'],
  [{ session: {}, role: 'cliente' }, '/cliente'],
  [{ session: {}, role: null }, '/escolher-papel'],
  [{ session: {} }, '/login'],
])('%j enters at %s', (conta, destino) => {
  expect(destinoDeEntrar(conta)).toBe(destino);
});

test('a gradient runs from end to end and never splits what is drawn as one', () => {
  const trocos = (texto: string) => trocosEmGradiente(texto, '#000000', '#ff0000');
  expect(trocos('a').map(({ cor }) => cor)).toEqual(['#000000']);
  expect(trocos('abc').map(({ cor }) => cor)).toEqual(['#000000', '#800000', '#ff0000']);
  expect(trocos('信𠮷e\u0301').map(({ texto }) => texto)).toEqual(['信', '𠮷', 'e\u0301']);
  expect(trocos('ثقة تُثبت').map(({ texto }) => texto)).toEqual(['ثقة', ' ', 'تُثبت']);
});

test.each([
  [920, 120, false],
  [919, 120, true],
  [-420, 120, false],
  [680, -120, false],
  [679, -120, true],
  [-180, -120, false],
])('a 300-point block at %d of an 800-point window, margin %d: on screen is %s', (y, margem, visivel) => {
  expect(estaNoEcra({ topo: 1000 + y, altura: 300 }, 1000, 800, margem)).toBe(visivel);
});

test('a quote is cut after 140 units, never through an emoji', () => {
  const a = (n: number) => 'a'.repeat(n);
  expect(citacao(a(140))).toBe(`«${a(140)}»`);
  expect(citacao(a(141))).toBe(`«${a(140)}…»`);
  expect(citacao(`${a(139)}🙏`)).toBe(`«${a(139)}…»`);
  expect(citacao(`${a(138)}🙏a`)).toBe(`«${a(138)}🙏…»`);
});

test('the orbit draws twelve different faces from the complete rows', () => {
  const linha = (id: string) => ({ id, slug: id, full_name: id, avatar_url: null, zone: 'Faro,Olhão' });
  expect(
    escolherRostos([linha('a'), { ...linha('b'), slug: null }, { ...linha('c'), full_name: '' }]),
  ).toEqual([{ id: 'a', slug: 'a', nome: 'a', foto: null, zona: 'Faro, Olhão' }]);

  const linhas = [...'abcdefghijklmnopqrstuvwxyz'].map(linha);
  const sorteio = () => escolherRostos(linhas).map(({ id }) => id);
  expect(new Set(sorteio()).size).toBe(12);
  expect(sorteio()).not.toEqual(linhas.slice(0, 12).map(({ id }) => id));
  // Read again, they keep their places.
  expect(sorteio()).toEqual(sorteio());
});

test('an interrupted turn resumes in proportional time', () => {
  expect(proximaVolta(-90)).toEqual({ de: -90, duracao: 1050 });
  expect(proximaVolta(-0.4)).toEqual({ de: -360, duracao: 4200 });
});

test.each([
  [' Ana@GoogleMail.com ', 'googlemail.com', true],
  ['ana@Sapo.pt@gmail.com', 'sapo.pt', false],
  ['ana@gmail', '', false],
  ['gmail.com', '', false],
])('%j has the domain %j', (endereco, dominio, google) => {
  expect([dominioDe(endereco), eContaGoogleObvia(endereco)]).toEqual([dominio, google]);
});

test('a therapist keeps the net less social security, and never less than nothing', () => {
  expect(piso(50).taxas).toBeCloseTo(4.37, 6);
  expect(piso(50).final).toBeCloseTo(38.794626, 6);
  expect(piso(0)).toEqual({ preco: 0, taxas: 0, seguranca: 0, final: 0 });
});

test('an environment falls back to Portuguese, and to its slug', () => {
  expect(environmentLabel('praia', 'en-US')).toBe('At the beach');
  expect(environmentLabel('escritorio', 'ko')).toBe('No escritório');
  expect(environmentLabel('lua', 'pt')).toBe('lua');
});
