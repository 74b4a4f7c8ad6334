import { linhaDoHistorial, quandoRecusou } from './textos';

test.each([
  [70, '1 h 10 min antes'],
  [120, '2 h antes'],
  [400, '7 h antes'],
  [3000, '2 dias antes'],
  [-15, '15 min depois da hora marcada'],
])('a refusal %d minutes ahead', (minutos, quando) =>
  expect(quandoRecusou(minutos)).toBe(`recusou ${quando}`),
);

test('the history names only what there is', () => {
  expect(linhaDoHistorial({ outras: 2, anuladas: 1, mantidas: 0, emAnalise: 0, porContestar: 1 })).toBe(
    'Historial: mais 2 penalizações (1 anulada, 1 sem contestação).',
  );
});
