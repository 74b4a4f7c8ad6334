import { bookingEndpoint, ownRows, type Scene } from '../kit/access';
import { sessionAt } from '../kit/dates';

const about =
  (more: object) =>
  ({ booking }: Scene) => ({ bookingId: booking.id, ...more });

export const access = [
  ownRows('messages', 'cliente'),
  ownRows('booking_checkins_status', 'massagista'),

  bookingEndpoint('POST /api/app/message/send', 'either', about({ body: 'Olá!' })),
  bookingEndpoint(
    'POST /api/app/report/submitted',
    'either',
    about({ reason: 'seguranca' }),
    ({ booking, client }, sql) =>
      sql.insert('reports', { booking_id: booking.id, reporter_id: client.id, reason: 'seguranca' }),
  ),
  bookingEndpoint(
    'POST /api/app/booking/checkin',
    'either',
    about({ kind: 'in', lat: 39.6, lng: -8.4, accuracy: 20 }),
    ({ booking }, sql) => sql.update('bookings', booking.id, { starts_at: sessionAt(0, '10:00') }),
  ),
];
