import { z } from 'zod';
import { post } from '../kit/route';
import { cancelBooking } from './cancelBooking';
import { checkoutPage, startCheckout } from './checkout';
import { checkAudience, createBooking, findRepeated, SessionRequest } from './createBooking';

const OneBooking = z.object({ bookingId: z.uuid() });

const create = post(
  '/api/app/booking/create',
  { auth: 'user', body: SessionRequest.extend({ massagistaId: z.uuid() }) },
  async (context) => {
    const { sql, user, body } = context;
    await checkAudience(sql, user.id, body.massagistaId);
    const request = { ...body, clienteId: user.id };
    const booking = (await findRepeated(sql, request)) ?? (await createBooking(context, request));
    return { bookingId: booking.id };
  },
);

const checkout = post('/api/app/booking/checkout', { auth: 'user', body: OneBooking }, (context) =>
  startCheckout(context, context.user.id, context.body.bookingId),
);

const cancel = post('/api/app/booking/cancel', { auth: 'user', body: OneBooking }, ({ sql, user, body }) =>
  cancelBooking(sql, user.id, body.bookingId),
);

export const routes = [create, checkout, cancel, ...checkoutPage.routes];
