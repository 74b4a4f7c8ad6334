import { bookingEndpoint, endpoint } from '../kit/access';

export const access = [
  endpoint('POST /api/app/booking/create', 'users'),
  bookingEndpoint('POST /api/app/booking/checkout', 'cliente'),
  bookingEndpoint('POST /api/app/booking/cancel', 'cliente'),
];
