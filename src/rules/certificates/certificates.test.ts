import { formatoAceite, podeTentarConverter, recusadoPorTamanho, tipoReal } from './ficheiros';
import { mandaNoCartao, ordenarSelos } from './selos';

test('seals are ordered by tier, ties as given and unknown ones last', () => {
  const types = ['constructor', 'formacao', 'dgert', 'terapeuta', 'especializacao'];
  expect(ordenarSelos(types)).toEqual(['terapeuta', 'dgert', 'especializacao', 'formacao', 'constructor']);
  expect(types[0]).toBe('constructor');
});

test.each([
  ['pending', 'verified', true],
  ['rejected', 'verified', false],
  ['verified', 'verified', false],
  ['rejected', undefined, true],
] as const)('a %s document takes the card from %s: %p', (status, shown, takes) => {
  expect(mandaNoCartao(status, shown)).toBe(takes);
});

test.each([
  ['Diploma.v2.PDF', 'application/octet-stream', 'application/pdf', true, false],
  ['foto.pdf', 'IMAGE/PNG', 'image/png', true, false],
  ['foto.heic', 'image/heic', 'image/heic', false, true],
  ['constructor', null, '', false, false],
])('%s reported as %p is %p', (name, reported, tipo, aceite, converter) => {
  const real = tipoReal(name, reported);
  expect([real, formatoAceite(real), podeTentarConverter(real)]).toEqual([tipo, aceite, converter]);
});

test('a refusal for size is recognised by whole words', () => {
  const messages = ['The object EXCEEDED the limit', 'max-size', 'exceeding sizes', 'Network request failed'];
  expect(messages.map(recusadoPorTamanho)).toEqual([true, true, false, false]);
});
