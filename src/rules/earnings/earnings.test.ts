/*
 * Checks the split of one session, the sums of a year and the choice of the tax year. `row` builds
 * a completed, released session of 60 €, and a test changes just the fields that matter to it.
 * Fractions are compared with `closeTo` or in cents, as sums of decimals are not exact.
 */
import { toCents } from '@/rules/money/numero';
import { centimosDe } from '@/rules/wallet/dinheiro';
import { type EarningRow, earningParts, etiquetaDasComissoes, summarizeYear } from './earnings';
import { chosenEarningYear, earningYears, formatEarningPeriod } from './years';

const row = (changes: Partial<EarningRow> = {}): EarningRow => ({
  id: 'b',
  starts_at: '2025-06-10T10:00:00Z',
  service: 'shiatsu',
  duration_min: 60,
  price_eur: 60,
  travel_fee_eur: 0,
  status: 'completed',
  payment_status: 'released',
  refund_amount_cents: null,
  location: 'espaco-massagista',
  comissao_bps: null,
  ...changes,
});

// Of 60 €, 3 € is commission and 2.20 € fees, which leaves 54.80 €. The refund of 10 € lowers
// gross to 50 and net to 44.80, so the fees stay as they were.
test('a refund comes off the gross and the net, not off the commission', () => {
  expect(earningParts(row({ refund_amount_cents: 1000 }))).toEqual({
    grossEur: 50,
    commissionEur: 3,
    feesApproxEur: expect.closeTo(2.2, 6),
    netApproxEur: expect.closeTo(44.8, 6),
  });
});

test('a year of many sessions adds up, to the cents that were sent', () => {
  const rows = Array.from({ length: 101 }, (_, index) => row({ price_eur: 50 + index }));
  const sent = rows.reduce((total, one) => total + centimosDe(one), 0);
  const { grossReportedEur, commissionEur, feesApproxEur, netApproxEur } = summarizeYear(rows, 2025);
  expect(toCents(netApproxEur)).toBe(sent);
  // Fees are a remainder, so the year's sums must close to the cent as well.
  expect(toCents(grossReportedEur) - toCents(commissionEur) - toCents(feesApproxEur)).toBe(sent);
});

// The first two rows count: gross 80 + 60, commission 3% of 60 + 5% of 60, as travel bears none.
// The others drop out by year, payment status and status. Of the two, only the second is `paid`
// and so pending.
test('a year sums its completed, paid sessions by the Lisbon calendar', () => {
  const summary = summarizeYear(
    [
      row({ starts_at: '2025-12-31T23:30:00Z', comissao_bps: 300, travel_fee_eur: 20, location: 'hotel' }),
      row({ starts_at: '2025-01-01T00:30:00Z', payment_status: 'paid' }),
      row({ starts_at: '2026-01-01T00:30:00Z' }),
      row({ payment_status: 'refunded' }),
      row({ status: 'accepted', payment_status: 'paid' }),
    ],
    2025,
  );
  expect(summary).toMatchObject({
    count: 2,
    grossReportedEur: 140,
    commissionEur: expect.closeTo(4.8, 6),
    netApproxEur: expect.closeTo(75.35 + 54.8, 6),
    pendingCount: 1,
    pendingNetEur: expect.closeTo(54.8, 6),
    byMonth: [
      { month: 0, grossEur: 60, count: 1 },
      { month: 11, grossEur: 80, count: 1 },
    ],
  });
  expect(etiquetaDasComissoes(summary)).toBe('5% / 3%');
  expect(etiquetaDasComissoes(summarizeYear([], 2025), 450)).toBe('4,5%');
});

test('the VAT limit is passed by one cent, never by the drift of a long sum', () => {
  // 250 × 59.70 + 75 is exactly 15,000 €, which does not yet pass the limit.
  const exact = [...Array.from({ length: 250 }, () => row({ price_eur: 59.7 })), row({ price_eur: 75 })];
  expect(summarizeYear(exact, 2025).overIvaThreshold).toBe(false);
  expect(summarizeYear([...exact, row({ price_eur: 0.01 })], 2025).overIvaThreshold).toBe(true);
});

describe('the tax year', () => {
  const june = new Date(2026, 5, 30);
  const july = new Date(2026, 6, 1);
  // Gives 2026 and 2025: the current year is added, and 2024 has only a cancelled session.
  const years = earningYears(
    [row(), row(), row({ starts_at: '2024-05-01T10:00:00Z', status: 'cancelled' })],
    june,
  );

  // 30 June is the last day on which last year is the default. A repeated parameter counts by its
  // first value, and a year not on offer gives way to the default.
  test.each([
    [undefined, june, 2025],
    [undefined, july, 2026],
    [['2025', '2026'], july, 2025],
    ['2024', july, 2026],
    ['2025.5', july, 2026],
  ])('asked as %j on %p is %p', (param, now, year) => {
    expect(chosenEarningYear(param, years, now)).toBe(year);
  });

  test('runs to today while it is the current one', () => {
    expect(formatEarningPeriod(2025, 'pt', june)).toBe('1 de janeiro – 31 de dezembro de 2025');
    expect(formatEarningPeriod(2026, 'pt', june)).toBe('1 de janeiro – 30 de junho de 2026');
  });
});
