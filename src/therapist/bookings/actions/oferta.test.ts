import { demoMarcacao } from '../list/samples';
import { ofertaDaMarcacao, sobrepoe, tempoQueFalta } from './oferta';

const completed = { status: 'completed', payment_status: 'released' } as const;

// The session runs from 15:00 to 16:00 in Lisbon, which in July is 14:00 to 15:00 UTC.
test.each([
  ['13:29', {}, 'calendario aguardaFim recusarMarcacao'],
  ['13:31', {}, 'calendario aguardaFim'],
  ['13:00', { payment_status: 'none' }, 'calendario aguardaPagamento recusarMarcacao'],
  ['14:59', {}, 'aguardaFim'],
  ['13:31', { kind: 'flash' }, 'aguardaFim'],
  ['14:59', { kind: 'flash' }, 'calendario aguardaFim'],
  ['15:00', { kind: 'flash' }, 'concluir'],
  ['15:00', {}, 'concluir'],
  ['15:00', { payment_status: 'none' }, ''],
  ['15:10', { release_requested_at: '2026-07-10T15:05:00Z' }, 'dinheiroACaminho'],
  ['15:29', completed, 'avaliacaoDepois'],
  ['15:30', completed, 'avaliar'],
  ['15:30', { ...completed, viewer_reviewed: true }, ''],
  ['10:00', { status: 'cancelled', payment_status: 'refunded' }, ''],
] as const)('at %s UTC a booking with %j offers "%s"', (time, changes, expected) => {
  const m = demoMarcacao({ starts_at: '2026-07-10T15:00:00Z', ...changes });
  const oferta = Object.entries(ofertaDaMarcacao(m, Date.parse(`2026-07-10T${time}:00Z`)));
  expect(oferta.flatMap(([name, offered]) => (offered ? name : [])).join(' ')).toBe(expected);
});

test('sessions that only touch do not overlap', () => {
  const hour = (time: string) => ({ starts_at: `2026-07-10T${time}:00Z`, duration_min: 60 });
  const requests = ['10:00', '10:30', '11:30', '12:00'];
  expect(requests.filter((time) => sobrepoe(hour(time), [hour('11:00')]))).toEqual(['10:30', '11:30']);
});

test.each([
  [179 * 60, { key: 'respostaHoras', n: 2 }],
  [59 * 60 + 40, { key: 'respostaMinutos', n: 60 }],
  [20, { key: 'respostaMinutos', n: 1 }],
  [0, null],
])('%i seconds left to answer', (seconds, expected) => {
  expect(tempoQueFalta(new Date(seconds * 1000).toISOString(), 0)).toEqual(expected);
});
