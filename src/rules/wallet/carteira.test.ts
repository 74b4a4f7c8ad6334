import { carteiraDe, estadoDe } from './carteira';
import { centimosDe, comTransferencias, dinheiroDe } from './dinheiro';

const sessao = {
  starts_at: '2026-07-14T10:00:00Z',
  duration_min: 60,
  price_eur: 50,
  location: 'espaco-massagista',
} as const;
const paga = { ...sessao, payment_status: 'paid' } as const;
const libertada = (released_at: string | null) =>
  ({ ...sessao, payment_status: 'released', released_at }) as const;

test.each([
  [paga, '2026-07-14T09:59:59Z', 'retido'],
  [paga, '2026-07-14T10:00:00Z', 'porConfirmar'],
  [{ ...paga, release_requested_at: '2026-07-14T10:00:00Z' }, '2026-07-14T10:00:00Z', 'emFila'],
  [libertada('2026-07-14T12:00:00Z'), '2026-07-21T11:59:00Z', 'aCaminho'],
  [libertada('2026-07-14T12:00:00Z'), '2026-07-21T12:00:00Z', 'enviado'],
  [libertada(null), '2026-07-21T12:00:00Z', null],
  [{ ...sessao, payment_status: 'refunded' }, '2026-07-21T12:00:00Z', null],
] as const)('case %#: the money moves on with the clock', (booking, now, estado) => {
  expect(estadoDe(booking, Date.parse(now))).toBe(estado);
});

describe('with transfers', () => {
  const bookings = comTransferencias(
    [
      { id: 'antiga', ...libertada('2026-06-01T12:00:00Z') },
      { id: 'real', ...libertada('2026-08-03T12:00:00Z') },
      { id: 'sem-linha', ...libertada('2026-08-01T12:00:00Z') },
      { id: 'paga', ...paga },
      { id: 'outra', ...paga },
    ],
    [
      { booking_id: 'antiga', amount_cents: 4400 },
      { booking_id: 'real', amount_cents: 1 },
      { booking_id: 'real', amount_cents: '4163', penalties_cents: -500, credits_cents: 100 },
      { booking_id: 'paga', amount_cents: 9999 },
    ],
  );

  test("a booking's transfer replaces its estimate only once it is released", () => {
    expect(bookings.map((booking) => centimosDe(booking))).toEqual([4400, 4163, 4563, 4563, 4563]);
    expect(bookings.map((booking) => dinheiroDe(booking)).slice(1, 3)).toEqual([
      { eur: 41.63, real: true, penalizacoesEur: -5, creditosEur: 1 },
      { eur: 45.63, real: false, penalizacoesEur: 0, creditosEur: 0 },
    ]);
  });

  test('the wallet sums the cents that were or will be sent, in its fixed order', () => {
    const semAjustes = { levantaEm: null, penalizacoesEur: 0, creditosEur: 0 };
    expect(carteiraDe(bookings, 'standard', new Date('2026-08-05T12:00:00Z'))).toEqual({
      linhas: [
        { estado: 'porConfirmar', eur: 91.26, n: 2, estimado: true, ...semAjustes },
        {
          estado: 'aCaminho',
          eur: 87.26,
          n: 2,
          estimado: true,
          levantaEm: '2026-08-08T12:00:00.000Z',
          penalizacoesEur: -5,
          creditosEur: 1,
        },
        { estado: 'enviado', eur: 44, n: 1, estimado: false, ...semAjustes },
      ],
      aReceberEur: expect.closeTo(178.52, 6),
      aReceberEstimado: true,
      enviadoEur: 44,
    });
  });
});
