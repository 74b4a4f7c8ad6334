import type { MarcacaoDoMassagista } from './marcacoes';
import { demoMarcacao } from './samples';
import { noBolsoCents, seccoesDoMassagista } from './seccoes';

const at = (id: string, when: string, changes: Partial<MarcacaoDoMassagista> = {}) =>
  demoMarcacao({ id, starts_at: `2026-07-${when}:00Z`, ...changes });

const layout = (rows: MarcacaoDoMassagista[], now: string) =>
  seccoesDoMassagista(rows, Date.parse(now)).map(({ key, data }) => [key, ...data.map(({ id }) => id)]);

test('every booking lands in one section, and only the history runs backwards', () => {
  const unpaid = { payment_status: 'none' } as const;
  const pending = { ...unpaid, status: 'pending' } as const;
  const rows = [
    at('lapsed', '20T10:00', { ...pending, resposta_ate: '2026-07-10T10:59:00Z' }),
    at('next week', '17T10:00'),
    at('request today', '10T19:00', pending),
    at('cancelled today', '10T17:00', { status: 'cancelled' }),
    at('afternoon', '10T12:30', unpaid),
    at('flash', '10T11:45', { ...unpaid, kind: 'flash', created_at: '2026-07-10T10:45:00Z' }),
    at('begun', '10T11:30'),
    at('done today', '10T09:00', { status: 'completed', payment_status: 'released' }),
    at('never paid', '09T15:00', unpaid),
    at('to confirm', '09T10:00'),
  ];

  expect(layout(rows, '2026-07-10T11:00:00Z')).toEqual([
    ['hoje', 'done today', 'begun', '__now__', 'afternoon'],
    ['porResponder', 'request today'],
    ['ativas', 'to confirm', 'next week'],
    ['historico', 'lapsed', 'cancelled today', 'flash', 'never paid'],
  ]);
});

test('today begins at midnight in Lisbon, also in summer', () => {
  expect(layout([at('new day', '11T10:00'), at('old day', '10T10:00')], '2026-07-10T23:30:00Z')).toEqual([
    ['hoje', '__now__', 'new day'],
    ['ativas', 'old day'],
  ]);
});

test("today's money adds transfers and estimates, and leaves out what is unpaid", () => {
  const transferencia = { amount_cents: 5400, penalties_cents: -80, credits_cents: 0 };
  const rows = [{}, { payment_status: 'none' }, { payment_status: 'released', transferencia }] as const;
  expect(noBolsoCents(rows.map(demoMarcacao), 'standard', 500)).toBe(5480 + 5400);
});
