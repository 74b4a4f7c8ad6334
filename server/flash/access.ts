import { bookingEndpoint, endpoint, ownRows, procedure, signedInRows } from '../kit/access';

export const access = [
  ownRows('flash_requests', 'cliente', { writes: 'update(status)' }),
  ownRows('flash_requests_sentinela', 'massagista'),
  signedInRows('sentinelas_publicos'),
  procedure('accept_flash_request', 'users'),
  ownRows('booking_espaco', 'cliente'),
  ownRows('flash_live_locations', 'cliente', {
    writes: 'insert update',
    row: ({ booking }) => ({ booking_id: booking.id, lat: 39.6, lng: -8.4 }),
  }),

  endpoint('POST /api/app/flash/pedido', 'users'),
  bookingEndpoint('POST /api/app/flash/consent', 'massagista', ({ booking }) => ({
    bookingId: booking.id,
    on: false,
  })),
];
