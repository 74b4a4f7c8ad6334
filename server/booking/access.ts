import { bookingEndpoint, endpoint } from '../kit/access';
import { lisbonDay } from '../kit/dates';

export const access = [
  endpoint('POST /api/app/booking/create', 'users', ({ therapist }) => ({
    massagistaId: therapist.id,
    service: 'relaxamento',
    duration: 60,
    when: `${lisbonDay(3)}T15:00`,
    location: 'espaco-massagista',
  })),
  bookingEndpoint('POST /api/app/booking/checkout', 'cliente', undefined, ({ booking }, sql) =>
    sql.update('bookings', booking.id, { payment_status: 'none', paid_at: null }),
  ),
  bookingEndpoint('POST /api/app/booking/cancel', 'cliente'),
];
