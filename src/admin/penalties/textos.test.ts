import type { AdminPenalizacaoItem } from './replies';
import { MOCK_PENALIZACOES } from './samples';
import { linhaDoCaso, linhaDoHistorial, quandoRecusou } from './textos';

test.each([
  [70, '1 h 10 min antes'],
  [120, '2 h antes'],
  [400, '7 h antes'],
  [3000, '2 dias antes'],
  [-15, '15 min depois da hora marcada'],
])('a refusal %d minutes ahead', (minutos, quando) =>
  expect(quandoRecusou(minutos)).toBe(`recusou ${quando}`),
);

test.each([
  [
    '2026-07-14T15:00:00Z',
    250,
    'Sessão 14 jul,\u00a015:00 · Relaxamento · 60\u00a0€ · recusou 4 h 10 min antes',
  ],
  ['2026-07-14', null, 'Sessão 14 jul · Relaxamento · 60\u00a0€'],
])('the case of a session on %s', (startsAt, antecedenciaMin, linha) => {
  const booking = { service: 'relaxamento', priceEur: 60, startsAt };
  const caso = { ...MOCK_PENALIZACOES[0], booking, antecedenciaMin, contestedAt: '' } as AdminPenalizacaoItem;
  expect(linhaDoCaso(caso, Date.parse('2026-08-01'))).toBe(linha);
});

test('the history names only what there is', () => {
  expect(linhaDoHistorial({ outras: 2, anuladas: 1, mantidas: 0, emAnalise: 0, porContestar: 1 })).toBe(
    'Historial: mais 2 penalizações (1 anulada, 1 sem contestação).',
  );
});
