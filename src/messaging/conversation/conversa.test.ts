import { checkinAberto } from '../checkin/carimbos';
import { itensDaConversa } from './itens';
import { estadoNaConversa, type ResumoDaMarcacao } from './resumo';

const mensagem = (created_at: string) => ({ id: created_at, sender_id: 'a', body: 'Olá', created_at });

test('days turn at midnight in Lisbon', () => {
  const mensagens = ['01T10:00', '01T22:30', '01T23:30', '02T23:30'].map((hora) =>
    mensagem(`2026-07-${hora}Z`),
  );
  const itens = itensDaConversa(mensagens, '2026-07-03', { hoje: 'Hoje', ontem: 'Ontem', locale: 'pt-PT' });
  expect(itens.map((item) => (item.tipo === 'dia' ? item.rotulo : '·')).join(' ')).toBe(
    'Quarta-feira, 1 de julho · · Ontem · Hoje ·',
  );
});

test('the card hides the payout queue from the client, and shows a lapsed flash booking as such', () => {
  const agora = Date.parse('2026-01-10T10:11Z');
  const quando = '2026-01-10T10:00Z';
  const resumo: ResumoDaMarcacao = {
    service: 'relaxamento',
    kind: 'normal',
    starts_at: quando,
    created_at: quando,
    status: 'accepted',
    payment_status: 'none',
    location: null,
    duration_min: 60,
  };
  const emFila: ResumoDaMarcacao = { ...resumo, payment_status: 'paid', release_requested_at: quando };
  expect(estadoNaConversa(emFila, true, agora)).toBe('emFila');
  expect(estadoNaConversa(emFila, false, agora)).toBe('concluida');
  expect(estadoNaConversa({ ...resumo, kind: 'flash' }, false, agora)).toBe('expirou');
});

test("check-in opens by the phone's date, or with the first stamp", () => {
  const sessao = '2026-07-02T09:00Z';
  const vespera = new Date(2026, 6, 1, 23, 59);
  expect(checkinAberto(sessao, [], vespera)).toBe(false);
  expect(checkinAberto(sessao, [], new Date(2026, 6, 2))).toBe(true);
  expect(checkinAberto(sessao, [{ user_id: 'a', kind: 'in', created_at: '' }], vespera)).toBe(true);
});
