import { arrumarNome, mesmoNomeSemAcentos, nomeCompletoValido, nomesCoincidem } from './nomes';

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
  ['Maria ♥ Silva', false],
  ['Maria ٩١٢٣٤٥٦٧٨', false],
  ['Quorela Suporte', false],
  ['Quоrela Suporte', false],
  ['Conta eliminada', false],
  ['ԚՍОᏒЕᏞА Suporte', false],
  ['𝐀𝐧𝐚 𝐒𝐢𝐥𝐯𝐚', false],
  ['Ana 九一二三四五六七八', false],
  ['李明', true],
  ['김민수', true],
  ['李', false],
  ['אבי אבו־חסן', true],
  ['ليلى حسن', true],
  ['Нина Орлова', true],
  [`Maria ${'a'.repeat(74)}`, true],
  [`Maria ${'a'.repeat(75)}`, false],
])('%j as a full name: %s', (nome, valido) => {
  expect(nomeCompletoValido(nome)).toBe(valido);
});

test('a name is stored without what does not show, but for what shapes its letters', () => {
  expect(arrumarNome('\u2068Ana\u200d\u00ad  Silva\u2069 ')).toBe('Ana Silva');
  expect(arrumarNome('علی\u200cرضا')).toBe('علی\u200cرضا');
});

test('names compare without accents, case, punctuation or extra blanks', () => {
  expect(mesmoNomeSemAcentos('João  Sá-Leão', 'joao sa leao.')).toBe(true);
  expect(mesmoNomeSemAcentos('João Sá', 'Joana Sá')).toBe(false);
  expect(nomesCoincidem('Ana de Sá', 'ANA MARIA SA COSTA')).toBe(true);
  expect(nomesCoincidem('Ana Sá Lopes', 'Ana Maria Sá')).toBe(false);
  expect(nomesCoincidem('Ana', 'Ana Sá')).toBe(false);
});
