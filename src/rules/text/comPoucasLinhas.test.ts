import { comPoucasLinhas } from './comPoucasLinhas';

const linhas = (total: number) => Array.from({ length: total }, (_, i) => i);

test.each([
  ['nota', 12],
  ['mensagem', 40],
] as const)('a %s keeps its first %d line breaks, and every word', (tipo, quebras) => {
  const curto = linhas(quebras + 1).join('\n');
  expect(comPoucasLinhas(curto, tipo)).toBe(curto);
  expect(comPoucasLinhas(`${curto}\nfim\n.`, tipo)).toBe(`${curto} fim .`);
});
