import { ficaContigo } from '@/rules/money/ficaContigo';
import { diaEHora } from '@/rules/time/formats';
import { enviadoDeFactoEur } from '@/rules/wallet/dinheiro';
import { agruparPorDia, janelaDeConsulta, rendeuNesteDia } from './agenda';
import { estadoDaMarcacao } from './estadoDaMarcacao';
import { type ComInicio, eDeHoje, inicioDe } from './inicio';
import { flashPaymentExpired, isBookingFinished, reviewWindowOpen } from './windows';

// 10:00 to 11:00 on the Lisbon clock, which in July is 09:00 to 10:00 UTC.
const sessao = { starts_at: '2026-07-14T10:00:00Z', duration_min: 60 };
const FIM = '2026-07-14T10:00:00.000Z';
const ANTES = '2026-07-14T09:59:59.999Z';
const confirmada = { release_requested_at: ANTES };

test.each([
  ['pending', 'none', { resposta_ate: FIM }, ANTES, 'porResponder'],
  ['pending', 'none', { resposta_ate: FIM }, FIM, 'expirou'],
  ['pending', 'none', {}, FIM, 'porResponder'],
  ['accepted', 'none', {}, ANTES, 'aguardaPagamento'],
  ['accepted', 'none', {}, FIM, 'expirou'],
  ['accepted', 'none', { resposta_ate: ANTES }, ANTES, 'aguardaPagamento'],
  ['accepted', 'none', { kind: 'proposta', resposta_ate: FIM }, ANTES, 'aguardaPagamento'],
  ['accepted', 'none', { kind: 'proposta', resposta_ate: ANTES }, ANTES, 'expirou'],
  ['accepted', 'paid', { kind: 'proposta', resposta_ate: ANTES }, ANTES, 'paga'],
  ['accepted', 'none', { kind: 'flash', created_at: '2026-07-14T09:00:00Z' }, ANTES, 'expirou'],
  ['accepted', 'paid', {}, ANTES, 'paga'],
  ['accepted', 'paid', {}, FIM, 'porConfirmar'],
  ['accepted', 'paid', { starts_at: '2026-01-14T10:00:00Z' }, '2026-01-14T10:59:59Z', 'paga'],
  ['accepted', 'paid', confirmada, ANTES, 'emFila'],
  ['accepted', 'released', confirmada, FIM, 'concluida'],
  ['accepted', 'refunded', {}, ANTES, 'cancelada'],
  ['completed', 'paid', confirmada, FIM, 'emFila'],
  ['completed', 'released', confirmada, FIM, 'concluida'],
  ['declined', 'none', {}, FIM, 'recusada'],
  ['cancelled', 'refunded', {}, FIM, 'cancelada'],
] as const)('%s and %s with %j at %s shows as %s', (status, payment_status, rest, now, estado) => {
  expect(estadoDaMarcacao({ ...sessao, status, payment_status, ...rest }, Date.parse(now))).toBe(estado);
});

test('only an unpaid flash booking expires, just after its tenth minute', () => {
  const created = '2026-07-14T12:00:00Z';
  const limit = Date.parse('2026-07-14T12:10:00Z');
  expect(flashPaymentExpired('flash', created, 'none', limit)).toBe(false);
  expect(flashPaymentExpired('flash', created, 'none', limit + 1)).toBe(true);
  expect(flashPaymentExpired('flash', created, 'paid', limit + 1)).toBe(false);
  expect(flashPaymentExpired('normal', created, 'none', limit + 1)).toBe(false);
  expect(flashPaymentExpired('flash', '', 'none', limit + 1)).toBe(false);
});

test.each([
  ['pending', 'none', FIM, false],
  ['accepted', 'none', ANTES, false],
  ['accepted', 'none', FIM, true],
  ['accepted', 'paid', FIM, false],
  ['accepted', 'refunded', ANTES, true],
  ['declined', 'none', ANTES, true],
] as const)('%s and %s at %s is finished: %p', (status, payment_status, now, finished) => {
  expect(isBookingFinished({ ...sessao, status, payment_status }, Date.parse(now))).toBe(finished);
});

test('a session can be reviewed half an hour after its end', () => {
  const opens = Date.parse('2026-07-14T11:30:00Z');
  expect([opens - 1, opens].map((now) => reviewWindowOpen(sessao.starts_at, 60, now))).toEqual([false, true]);
});

// Taken at 23:30 in Lisbon, which in July is 22:30 UTC, so that its hour to pay and to come runs into the next day.
const relampago: ComInicio = {
  kind: 'flash',
  status: 'accepted',
  payment_status: 'paid',
  created_at: '2026-07-14T22:30:00Z',
  starts_at: '2026-07-15T00:30:00Z',
};

test.each<[string, Partial<ComInicio>, string, string, boolean]>([
  ['until it starts', {}, '2026-07-14T22:31', 'Tue 14 Jul · Now', true],
  ['past midnight', {}, '2026-07-14T23:10', 'Tue 14 Jul · Now', true],
  ['once it has', { starts_at: '2026-07-14T23:50:00Z' }, '2026-07-14T22:51', 'Tue 14 Jul, 23:50', true],
  ['in a repeated hour', { starts_at: '2027-10-31T01:20Z' }, '2027-10-31T01:05', 'Sun 31 Oct, 01:20', true],
  ['that lapsed', { payment_status: 'none' }, '2026-07-14T22:41', 'Tue 14 Jul', true],
  [
    'that she refused',
    { status: 'declined', payment_status: 'refunded' },
    '2026-07-15T09:00',
    'Tue 14 Jul',
    false,
  ],
  ['of another kind', { kind: 'normal' }, '2026-07-14T22:31', 'Wed 15 Jul, 00:30', false],
  [
    'called off, of another kind',
    { kind: 'normal', status: 'cancelled' },
    '2026-07-14T22:31',
    'Wed 15 Jul, 00:30',
    false,
  ],
])('a session %s is shown with an hour only if it was agreed on', (_, changes, now, shown, today) => {
  const nowMs = Date.parse(`${now}Z`);
  const marcacao = { ...relampago, ...changes };
  expect(diaEHora(inicioDe(marcacao, nowMs), 'en', 'Now', nowMs).replaceAll('\u00a0', ' ')).toBe(shown);
  expect(eDeHoje(marcacao, nowMs)).toBe(today);
});

describe('the agenda', () => {
  test('groups live bookings by the Lisbon day on which they are shown', () => {
    const normal = { kind: 'normal', created_at: '', payment_status: 'none' } as const;
    const tarde = { ...normal, status: 'completed', starts_at: '2026-07-14T23:30:00Z' } as const;
    const cedo = { ...normal, status: 'pending', starts_at: '2026-07-14T00:30:00Z' } as const;
    const recusada = { ...normal, status: 'declined', starts_at: '2026-07-15T10:00:00Z' } as const;
    expect(agruparPorDia([tarde, recusada, cedo, relampago], Date.parse('2026-07-14T22:31:00Z'))).toEqual({
      '2026-07-14': [tarde, cedo, relampago],
    });
  });

  test('reads six months back and twelve ahead, across years', () => {
    expect(janelaDeConsulta(new Date(2026, 2, 31))).toEqual({
      desde: '2025-09-01T00:00:00.000Z',
      ate: '2027-03-01T00:00:00.000Z',
    });
  });

  test("a day's takings are the sessions given and paid, at the amount sent when there is one", () => {
    const base = { price_eur: 60, location: 'espaco-massagista' } as const;
    const transferencia = { amount_cents: 5000, penalties_cents: 0, credits_cents: 0 };
    const dia = [
      { ...base, status: 'accepted', payment_status: 'paid', ...confirmada },
      { ...base, status: 'completed', payment_status: 'paid', comissao_bps: 0 },
      { ...base, status: 'completed', payment_status: 'released', transferencia },
      { ...base, status: 'accepted', payment_status: 'paid' },
      { ...base, status: 'completed', payment_status: 'refunded' },
    ] as const;
    expect(rendeuNesteDia(dia, ficaContigo, 'standard', enviadoDeFactoEur, 300)).toBeCloseTo(
      56 + 57.8 + 50,
      6,
    );
  });
});
