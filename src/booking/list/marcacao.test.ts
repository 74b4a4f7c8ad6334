import {
  estadoDaAvaliacao,
  idsComAFicha,
  juntarMarcacoes,
  type Marcacao,
  podeCancelar,
  porPagar,
  proximaSessao,
  seccoesDe,
} from './marcacao';

// 12:00 on the Lisbon clock.
const AGORA = Date.parse('2026-07-06T11:00:00Z');
const FORA_DO_PRAZO = { resposta_ate: '2026-07-06T10:59:00Z' };
const as = (hora: string) => ({ starts_at: `2026-07-06T${hora}:00Z` });

const marcacao = (mudanca: Partial<Marcacao> = {}): Marcacao => ({
  id: 'a',
  cliente_id: 'c',
  ...as('18:00'),
  kind: 'normal',
  group_id: null,
  created_at: '2026-07-05T11:00:00Z',
  resposta_ate: null,
  service: 'relaxamento',
  duration_min: 60,
  price_eur: 55,
  travel_fee_eur: 0,
  status: 'accepted',
  payment_status: 'none',
  location: null,
  refund_amount_cents: null,
  massagista_nome: null,
  massagista_avatar: null,
  massagista_zona: null,
  viewer_reviewed: false,
  fichaPartilhada: false,
  ...mudanca,
});

it.each<[string, Partial<Marcacao>, string, boolean]>([
  ['unpaid', {}, 'porPagar', true],
  ['paid', { payment_status: 'paid' }, 'ativas', true],
  ['paid and started in Lisbon', { payment_status: 'paid', ...as('11:30') }, 'ativas', false],
  ['pending, its time gone', { status: 'pending', ...as('08:00') }, 'ativas', true],
  ['pending past its deadline', { status: 'pending', ...FORA_DO_PRAZO }, 'historico', false],
  ['a proposal past its deadline', { kind: 'proposta', ...FORA_DO_PRAZO }, 'historico', false],
  ['unpaid and over', as('10:30'), 'historico', false],
  ['flash, 11 minutes old', { kind: 'flash', created_at: '2026-07-06T10:49:00Z' }, 'historico', false],
  ['flash, 9 minutes old', { kind: 'flash', created_at: '2026-07-06T10:51:00Z' }, 'porPagar', true],
  ['in a group', { group_id: 'g' }, 'porPagar', false],
])('a booking that is %s', (_, mudanca, seccao, cancelavel) => {
  expect(seccoesDe([marcacao(mudanca)], AGORA).map(({ key }) => key)).toEqual([seccao]);
  expect(podeCancelar(marcacao(mudanca), AGORA)).toBe(cancelavel);
  expect(porPagar(marcacao(mudanca), AGORA)).toBe(seccao === 'porPagar');
});

it('puts the soonest first, and heads the list with the next accepted session', () => {
  const todas = [
    marcacao({ id: 'noite' }),
    marcacao({ id: 'tarde', ...as('15:00') }),
    marcacao({ id: 'pedido', status: 'pending', ...as('13:00') }),
    marcacao({ id: 'começada', ...as('11:30') }),
    marcacao({ id: 'caducada', kind: 'proposta', ...FORA_DO_PRAZO, ...as('14:00') }),
  ];
  expect(seccoesDe(todas, AGORA)[0]?.data.map(({ id }) => id)).toEqual(['começada', 'tarde', 'noite']);
  expect(proximaSessao(todas, AGORA)?.id).toBe('tarde');
});

it.each<[Partial<Marcacao>, string | null]>([
  [as('10:31'), 'maisTarde'],
  [as('10:30'), 'aberta'],
  [{ viewer_reviewed: true }, 'feita'],
  [{ ...as('08:00'), payment_status: 'paid' }, null],
])('the review of %j is %s', (mudanca, estado) => {
  expect(estadoDaAvaliacao(marcacao({ payment_status: 'released', ...mudanca }), AGORA)).toBe(estado);
});

it("withdraws a health form from its group's open bookings, and from no other", () => {
  const todas = juntarMarcacoes({
    rows: [
      marcacao({ group_id: 'g' }),
      marcacao({ id: 'b', group_id: 'g' }),
      marcacao({ id: 'c', group_id: 'g', status: 'declined' }),
      marcacao({ id: 'd' }),
      marcacao({ id: 'e' }),
    ],
    fichas: ['a', 'c', 'd'],
  });
  const partilhadas = todas.filter(({ fichaPartilhada }) => fichaPartilhada);
  expect(partilhadas.map((uma) => idsComAFicha(uma, todas))).toEqual([['a', 'b'], ['d']]);
});
