import { diaDaMissao } from '@/rules/pass/missoes';
import { diaDeCheckin, estadoCheckin, sessaoDoPremio, ultimoDiaGasto } from './checkin';

it('turns the day at 04:00 on the device', () => {
  expect(diaDeCheckin(new Date(2027, 0, 1, 3, 59))).toBe('2026-12-31');
  expect(diaDeCheckin(new Date(2027, 0, 1, 4, 0))).toBe('2027-01-01');
  // The daily mission turns with it.
  expect(diaDaMissao(Date.UTC(2027, 0, 1, 3, 59))).toBe('2026-12-31');
  expect(diaDaMissao(Date.UTC(2027, 0, 1, 4, 0))).toBe('2027-01-01');
});

it.each([
  ['nothing yet', [], { contagem: 0, folgasRestantes: 2, hojeFeito: false }],
  ['only today', ['03-10'], { contagem: 1, folgasRestantes: 3, hojeFeito: true, faltam: 29 }],
  ['today still to record', ['03-07', '03-08', '03-09'], { contagem: 3, folgasRestantes: 2 }],
  ['the edge of the window', ['02-05', '02-06'], { contagem: 1, folgasRestantes: 0 }],
  ['a repeated and a future day', ['03-09', '03-09', '03-10', '03-11'], { contagem: 2, folgasRestantes: 3 }],
])('counts %s', (_, dias, esperado) => {
  expect(
    estadoCheckin(
      dias.map((dia) => `2027-${dia}`),
      '2027-03-10',
    ),
  ).toMatchObject(esperado);
});

it('counts from after the window or the last prize, whichever is later', () => {
  expect(ultimoDiaGasto('2027-03-10')).toBe('2027-02-05');
  expect(ultimoDiaGasto('2027-03-10', '2027-01-20')).toBe('2027-02-05');
  expect(ultimoDiaGasto('2027-03-10', '2027-03-01')).toBe('2027-03-01');
});

it('labels a session by its Lisbon day on any device', () => {
  const paga = { kind: 'normal', status: 'accepted', payment_status: 'paid', created_at: '' } as const;
  const sessao = sessaoDoPremio({ ...paga, id: 'a', price_eur: 60, starts_at: '2027-03-07T00:30:00Z' }, 0);
  expect(sessao).toEqual({ id: 'a', label: '7/3 · 60 €', precoCentimos: 6000 });
});
