import type { MarcacaoDoMassagista } from '../list/marcacoes';
import { demoMarcacao } from '../list/samples';
import { montarAgenda } from './agenda';

const at = (id: string, when: string, changes: Partial<MarcacaoDoMassagista> = {}) => ({
  ...demoMarcacao({ id, starts_at: `2026-07-${when}:00Z`, ...changes }),
  released_at: null,
});

const pending = { status: 'pending', payment_status: 'none' } as const;
const marcacoes = [
  at('never paid', '08T10:00', { payment_status: 'none' }),
  at('cancelled', '09T10:00', { status: 'cancelled' }),
  at('three', '10T15:00'),
  at('request', '10T17:00', pending),
  at('lapsed', '11T09:00', { ...pending, resposta_ate: '2026-07-09T09:00:00Z' }),
  at('unpaid', '12T10:00', { payment_status: 'none' }),
];
const agendaAt = (time: string) =>
  montarAgenda({ desde: '2026-01-01', marcacoes, janelas: new Map() }, Date.parse(`2026-07-10T${time}:00Z`));

test('the agenda counts what still stands, and marks what waits for the therapist', () => {
  const { contagens, atencao, porResponder, porConfirmar } = agendaAt('15:30');
  expect(contagens).toEqual({ '2026-07-10': 2, '2026-07-12': 1 });
  expect([atencao, porResponder, porConfirmar]).toEqual([{ '2026-07-10': 2 }, 1, 1]);
});

test("a session is up next until it ends on Lisbon's clock, whatever the device's zone", () => {
  expect(agendaAt('14:59').proxima?.id).toBe('three');
  expect(agendaAt('15:00').proxima?.id).toBe('unpaid');
});
