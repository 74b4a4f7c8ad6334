import { bookingEndpoint, endpoint, hiddenRows, ownRows, procedure } from '../kit/access';

export const access = [
  ownRows('expenses', 'massagista', {
    writes: 'insert(massagista_id, spent_on, category, description, amount_cents) delete',
  }),
  hiddenRows('codigos_falhados'),
  procedure('contest_ledger_penalty', 'users'),

  bookingEndpoint('POST /api/app/booking/respond', 'massagista', ({ booking }) => ({
    bookingId: booking.id,
    status: 'accepted',
  })),
  bookingEndpoint('POST /api/app/booking/refuse', 'massagista'),
  bookingEndpoint('POST /api/app/booking/release', 'massagista'),
  endpoint('POST /api/app/proposta', 'users'),
];
