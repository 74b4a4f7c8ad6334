import { estaPronto, PERGUNTA_VAZIA, pedidoDoTopico } from './pergunta';

test.each([
  ['pergunta', true, { canal: 'aberta', anonimo: false }],
  ['dica', true, { canal: 'profissional', anonimo: false }],
  ['desabafo', true, { canal: 'profissional', anonimo: true }],
  ['desabafo', false, { canal: 'profissional', anonimo: false }],
] as const)('a %s with the anonymity switch at %s', (tipo, anonimo, pedido) => {
  expect(pedidoDoTopico({ ...PERGUNTA_VAZIA, tipo, anonimo })).toMatchObject(pedido);
});

test.each([
  ['  1234567  ', '1234567890', false],
  ['12345678', ' 123456789 ', false],
  ['12345678', '1234567890', true],
])('%j with %j is ready: %s', (titulo, corpo, pronto) => {
  expect(estaPronto({ ...PERGUNTA_VAZIA, titulo, corpo })).toBe(pronto);
});
