import { z } from 'zod';
import { post } from '../kit/route';
import { respond, withdraw } from './answer';
import { ProposalRequest, propose } from './proposal';
import { release } from './release';
import { therapistBooking } from './therapistBooking';

const OneBooking = z.object({ bookingId: z.uuid() });
const Answer = OneBooking.extend({ status: z.enum(['accepted', 'declined']) });
const Withdrawal = OneBooking.extend({ soSePorPagar: z.boolean().optional() });

export const routes = [
  post('/api/app/booking/respond', { auth: 'user', body: Answer }, async ({ sql, user, body }) =>
    respond(sql, await therapistBooking(sql, user.id, body.bookingId), body.status),
  ),
  post('/api/app/booking/refuse', { auth: 'user', body: Withdrawal }, async ({ sql, user, body }) =>
    withdraw(sql, await therapistBooking(sql, user.id, body.bookingId), body.soSePorPagar),
  ),
  post('/api/app/booking/release', { auth: 'user', body: OneBooking }, async ({ sql, user, body }) =>
    release(sql, await therapistBooking(sql, user.id, body.bookingId)),
  ),
  post('/api/app/proposta', { auth: 'user', body: ProposalRequest }, (context) =>
    propose(context, context.user.id, context.body),
  ),
];
