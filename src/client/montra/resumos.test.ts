import { headlineQueDizAlgo, taxaDeDeslocacao, textoDaDuracao } from './resumos';

const opcao = (price_eur: number, duration_min = 60) => ({
  service: 'shiatsu' as const,
  price_eur,
  duration_min,
});

test.each([
  ['  ', null],
  ['INES — carvalho!', null],
  ['«Inês»', null],
  [' Inês, terapeuta ', 'Inês, terapeuta'],
])('under the name Inês Carvalho, the headline "%s" shows as %j', (headline, esperado) => {
  expect(headlineQueDizAlgo(headline, 'Inês Carvalho')).toBe(esperado);
});

test('the duration is a range only when the options differ', () => {
  expect(textoDaDuracao([opcao(80, 90), opcao(60)])).toBe('1 h – 1 h 30');
  expect(textoDaDuracao([opcao(80), opcao(60)])).toBe('1 h');
});

test.each([
  ['ambos', 10, [20, 50], { fee: 10, varia: true }],
  ['domicilio', 10, [50, 80], { fee: 10, varia: false }],
  ['espaco', 10, [50], null],
  ['ambos', 0, [50], null],
  ['ambos', 10, [], null],
] as const)(
  'mode %s with a fee of %d over prices %j shows %j',
  (serviceMode, travelFee, precos, esperado) => {
    const services = precos.map((preco) => opcao(preco));
    expect(taxaDeDeslocacao({ serviceMode, travelFee, services })).toEqual(esperado);
  },
);
