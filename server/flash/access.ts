import { bookingEndpoint, endpoint, ownRows, procedure, signedInRows } from '../kit/access';
import { minutesAgo, minutesFromNow } from '../kit/dates';

export const access = [
  ownRows('flash_requests', 'cliente', { writes: 'update(status)' }),
  // The seeded requests lapse. This one is for its therapist alone, so that no other test meets it.
  ownRows('flash_requests_sentinela', 'massagista', {
    async arrange({ client, therapist }, sql) {
      await sql.update('profiles', therapist.id, { sentinel_on: true, sentinel_on_since: minutesAgo(1) });
      await sql.insert('flash_requests', {
        cliente_id: client.id,
        zone: 'Tomar',
        service: 'relaxamento',
        duration_min: 60,
        location: 'espaco-massagista',
        preferred_id: therapist.id,
        prefer_until: minutesFromNow(20),
      });
    },
  }),
  signedInRows('sentinelas_publicos'),
  procedure('accept_flash_request', 'users'),
  // The seeded account has no therapist's space left to go to.
  ownRows('booking_espaco', 'cliente', { arrange: async () => {} }),
  ownRows('flash_live_locations', 'cliente', {
    writes: 'insert update',
    arrange: ({ booking }, sql) => sql.update('bookings', booking.id, { live_location_consent: true }),
    row: ({ booking }) => ({ booking_id: booking.id, lat: 39.6, lng: -8.4 }),
  }),

  endpoint('POST /api/app/flash/pedido', 'users', () => ({
    zone: 'Barrancos',
    service: 'relaxamento',
    duration: 60,
    location: 'espaco-massagista',
    note: null,
    address: null,
    preferred: null,
  })),
  bookingEndpoint('POST /api/app/flash/consent', 'massagista', ({ booking }) => ({
    bookingId: booking.id,
    on: false,
  })),
];
