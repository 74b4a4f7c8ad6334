import { FICHA_VAZIA, linhaDe } from './ficha';

test('texts are stored trimmed, cut at 500 whole characters, and as null when blank', () => {
  const linha = linhaDe({ ...FICHA_VAZIA, allergies: '   ', notes: ` ${'a'.repeat(499)}🙂🙂` }, new Date());
  expect(linha).toMatchObject({ allergies: null, notes: `${'a'.repeat(499)}🙂` });
});
