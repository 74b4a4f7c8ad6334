import { comEscolha, percentagemDe } from './contagem';

test.each([
  ['a first choice', null, 1, { votos: [2, 1], total: 3 }],
  ['a changed one', 0, 1, { votos: [1, 1], total: 2 }],
  ['the same one again', 0, 0, { votos: [2, 0], total: 2 }],
  ['one that leaves an empty option', 1, 0, { votos: [3, 0], total: 2 }],
])('%s', (_, anterior, opcao, depois) => {
  expect(comEscolha({ votos: [2, 0], total: 2 }, anterior, opcao)).toEqual(depois);
});

test('each share is rounded on its own, and is 0 without votes', () => {
  expect(percentagemDe({ votos: [1, 1, 1], total: 3 }, 2)).toBe(33);
  expect(percentagemDe({ votos: [], total: 0 }, 0)).toBe(0);
});
