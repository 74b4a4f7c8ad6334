import { mesmoNomeSemAcentos, nomeCompletoValido, nomesCoincidem } from './nomes';

test.each([
  ['Maria da Silva', true],
  ['Li Bo', true],
  ["  Inês   D'Ávila-Sá ", true],
  ['Maria da', false],
  ['Maria S.', false],
  ['Maria Silva 2', false],
  ['Maria @Silva', false],
  ['Maria massagens.pt', false],
  ['Maria x.com', false],
  ['Dr.Silva', true],
  ['Mª.João Sr.Brás', true],
  ['Maria Silva 🌸', false],
  [`Maria ${'a'.repeat(74)}`, true],
  [`Maria ${'a'.repeat(75)}`, false],
])('%j as a full name: %s', (nome, valido) => {
  expect(nomeCompletoValido(nome)).toBe(valido);
});

test('names compare without accents, case, punctuation or extra blanks', () => {
  expect(mesmoNomeSemAcentos('João  Sá-Leão', 'joao sa leao.')).toBe(true);
  expect(mesmoNomeSemAcentos('João Sá', 'Joana Sá')).toBe(false);
  expect(nomesCoincidem('Ana de Sá', 'ANA MARIA SA COSTA')).toBe(true);
  expect(nomesCoincidem('Ana Sá Lopes', 'Ana Maria Sá')).toBe(false);
  expect(nomesCoincidem('Ana', 'Ana Sá')).toBe(false);
});
