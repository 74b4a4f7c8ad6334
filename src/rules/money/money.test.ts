import {
  CLIENT_CANCEL_FEE_RATE,
  CLIENT_CANCEL_MASSAGISTA_RATE,
  CLIENT_CANCEL_PLATFORM_RATE,
  cancelShareCents,
  clientRefundCents,
  clientRefundOnChargedCents,
} from './cancellation';
import { chargedCents, creditAppliedCents } from './charges';
import { bpsDaMarcacao, commissionCentsAt, commissionLabelAt } from './commission';
import { eur, formatEur, formatEurRedondo } from './eur';
import { ficaContigo, simulate } from './ficaContigo';
import { comAjustes, type MassagistaLedger } from './ledger';
import { parteInteira, toCents } from './numero';
import { deslocacaoDoPedido, formatPriceRange } from './prices';

describe('commission', () => {
  test.each([
    [55.55, 500, 278],
    [50.096, 500, 251], // the price becomes whole cents before the rate applies
    [60, -100, 0],
  ])('on %p € at %p bps is %p cents', (price, bps, cents) => {
    expect(commissionCentsAt(price, bps)).toBe(cents);
  });

  test("a booking's own rate wins, even 0, unless it is no valid number", () => {
    const rates = [0, 450, null, undefined, '450', -1, Number.NaN];
    expect(rates.map((comissao_bps) => bpsDaMarcacao({ comissao_bps }, 300))).toEqual([
      0, 450, 300, 300, 300, 300, 300,
    ]);
  });

  test('is labelled in the number format of the language', () => {
    const labels = [
      commissionLabelAt(500),
      commissionLabelAt(1250),
      commissionLabelAt(450, 'en'),
      commissionLabelAt(-10),
    ];
    expect(labels).toEqual(['5%', '12,5%', '4.5%', '0%']);
  });
});

describe('what the therapist keeps', () => {
  test.each([
    [60, 10, 'espaco-massagista', '54,80 €'],
    [100, 20, 'hotel', '110,85 €'],
    [100, 20, 'casa-cliente', '110,85 €'],
    [100, 20, null, '110,85 €'],
    [50, 0, 'espaco-massagista', '45,63 €'],
    [0, 0, 'hotel', '0,00 €'],
  ])('of %p € and %p € of travel at %p is %s', (price, fee, place, text) => {
    expect(eur(ficaContigo(price, fee, place))).toBe(text);
  });

  test('is whole cents, and costs no more for an instant payout while none is offered', () => {
    expect(simulate(50, 'instant')).toEqual({ liquido: 45.63, commission: 2.5, payIn: 1.87, payoutFee: 0 });
  });

  test.each([0, 300, 350, 450, 500])('and the printed fees add up to any price, at %p bps', (bps) => {
    const prices = Array.from({ length: 10_001 }, (_, index) => 5000 + index);
    const off = prices.filter((cents) => {
      const { commission, payIn, liquido } = simulate(cents / 100, 'standard', bps);
      return toCents(commission) + toCents(payIn) + toCents(liquido) !== cents;
    });
    expect(off).toEqual([]);
  });
});

const ajuste = (amount_cents: number, changes?: Partial<MassagistaLedger>): MassagistaLedger => ({
  ...{ id: String(amount_cents), booking_id: '', reason: 'penalizacao_recusa', amount_cents },
  ...{ contested_at: null, contest_reason: null, resolution: null, ...changes },
});

test.each([
  ['adds a credit and deducts a penalty', [ajuste(-270), ajuste(50)], 5260, ['50', '-270']],
  [
    'leaves open a penalty too large for it',
    [-6000, -3000, -270].map((cents) => ajuste(cents)),
    2210,
    ['-270', '-3000'],
  ],
  ['can be used up', [ajuste(-5530), ajuste(50)], 0, ['50', '-5530']],
  ['waits for a decision', [ajuste(-270, { contested_at: '2027-01-01' })], 5480, []],
  ['closes what was waived', [ajuste(-270, { resolution: 'waived' })], 5480, ['-270']],
])('a payout of 54,80 € %s', (_, entries, cents, saldados) => {
  expect(comAjustes(5480, entries)).toMatchObject({ envio: { amount_cents: cents }, saldados });
});

test.each([
  [59, 30, 'hotel', 23],
  [60, 7.5, 'casa-cliente', 7.5],
  [60, 15, 'espaco-massagista', 0],
  [60, 15, null, 0],
  [60, -5, 'hotel', 0],
  [60, 'muito', 'hotel', 0],
])('a %p € request with a travel fee of %p at %p is charged %p €', (price, fee, place, charged) => {
  expect(deslocacaoDoPedido(price, fee, place)).toBe(charged);
});

test('a client who cancels gets 94 % of the price, and the therapist 1 %', () => {
  expect([clientRefundCents(60), clientRefundCents(50.25), clientRefundOnChargedCents(5000)]).toEqual([
    5640, 4724, 4700,
  ]);
  expect(cancelShareCents(55.55)).toBe(56);
  expect(CLIENT_CANCEL_PLATFORM_RATE + CLIENT_CANCEL_MASSAGISTA_RATE).toBeCloseTo(CLIENT_CANCEL_FEE_RATE, 5);
});

test('a credit covers the price but never the travel fee', () => {
  expect(chargedCents(60, 7.5, creditAppliedCents(10_000, 60))).toBe(750);
  expect(chargedCents(60, null, -500)).toBe(6000);
});

test('amounts are written for people', () => {
  expect([eur(1500), eur(-45.625), formatEur(-1e-9, 'en')]).toEqual(['1500,00 €', '-45,63 €', '€0.00']);
  expect([formatEur(1234.567, 'en'), formatEurRedondo(1234.567, 'en')]).toEqual(['€1,234.57', '€1,235']);
  expect([formatPriceRange(50, null), formatPriceRange(50, 80), formatPriceRange(0, 80)]).toEqual([
    '50 €',
    '50–80 €',
    '—',
  ]);
});

test.each([
  ['49,90', '49.'],
  ['49.', '49.'],
  ['€ 1500', '150'],
  [',5', ''],
])('a field of whole numbers keeps of "%s" only "%s"', (typed, kept) =>
  expect(parteInteira(typed)).toBe(kept),
);
