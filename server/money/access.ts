import { bookingEndpoint, endpoint, hiddenRows, ownRows, procedure } from '../kit/access';
import { lisbonDay, minutesFromNow, sessionAt } from '../kit/dates';

export const access = [
  ownRows('expenses', 'massagista', {
    writes: 'insert(id, massagista_id, spent_on, category, description, amount_cents) delete',
  }),
  hiddenRows('codigos_falhados'),
  procedure('contest_ledger_penalty', 'users'),

  bookingEndpoint(
    'POST /api/app/booking/respond',
    'massagista',
    ({ booking }) => ({ bookingId: booking.id, status: 'accepted' }),
    ({ booking }, sql) =>
      sql.update('bookings', booking.id, {
        status: 'pending',
        payment_status: 'none',
        paid_at: null,
        resposta_ate: minutesFromNow(60),
      }),
  ),
  bookingEndpoint('POST /api/app/booking/refuse', 'massagista'),
  bookingEndpoint('POST /api/app/booking/release', 'massagista', undefined, ({ booking }, sql) =>
    sql.update('bookings', booking.id, { starts_at: sessionAt(-1, '10:00') }),
  ),
  endpoint(
    'POST /api/app/proposta',
    'users',
    async ({ client }, sql) => ({
      ...(await sql.one`select client_code as codigo from profiles where id = ${client.id}`),
      acao: 'criar',
      service: 'relaxamento',
      duration: 60,
      when: `${lisbonDay(3)}T15:00`,
      location: 'espaco-massagista',
      address: '',
    }),
    'massagista',
  ),
];
