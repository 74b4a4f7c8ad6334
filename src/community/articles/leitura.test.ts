import { blocosDoCorpo, minutosDeLeitura, resumoAutomatico } from './leitura';

test.each([
  [0, 1],
  [299, 1],
  [300, 2],
  [500, 3],
])('%i words take %i minutes', (palavras, minutos) => {
  expect(minutosDeLeitura(' toque\n'.repeat(palavras))).toBe(minutos);
});

test('only a later, short, single line without closing punctuation is a heading', () => {
  const pedacos = ['Sem ponto', 'Um título', 'Uma frase.', 'Assim:', 'duas\nlinhas', 'x'.repeat(61)];
  expect(blocosDoCorpo(`\n\n${pedacos.join(' \n\n\n')}`)).toEqual(
    ['entrada', 'titulo', 'paragrafo', 'paragrafo', 'paragrafo', 'paragrafo'].map((t, i) => ({
      t,
      texto: pedacos[i],
    })),
  );
});

test.each([
  ['a short text is only tidied', ' um\n\n dois ', 'um dois'],
  ['a late space takes the cut', `${'a'.repeat(97)} ${'b'.repeat(100)}`, `${'a'.repeat(97)}…`],
  ['an early one does not', `${'a'.repeat(96)} ${'b'.repeat(100)}`, `${'a'.repeat(96)} ${'b'.repeat(63)}…`],
])('summary: %s', (_, texto, resumo) => {
  expect(resumoAutomatico(texto)).toBe(resumo);
});
