import type { Intention } from '@/core/backend/intentions';
import { postJson } from '@/core/backend/postJson';
import type { Reply } from '@/core/backend/reply';
import type { BookingRefuseRequest, BookingReleaseRequest, BookingRespondRequest } from './requests';

type BookingRespondReply = Pick<Reply, 'ok'>;
/** Refused with `tarde` in the last 30 minutes before the start. */
type BookingRefuseReply = Reply;
/** Not ok with `tesouraria` still confirms the session: the transfer follows once the bank clears it. */
type BookingReleaseReply = Reply;

export function responderAoPedido(
  intention: Intention,
  request: BookingRespondRequest,
): Promise<BookingRespondReply> {
  return postJson('/api/app/booking/respond', intention, request);
}

export function retirarMarcacao(
  intention: Intention,
  request: BookingRefuseRequest,
): Promise<BookingRefuseReply> {
  return postJson('/api/app/booking/refuse', intention, request);
}

export function libertarPagamento(
  intention: Intention,
  request: BookingReleaseRequest,
): Promise<BookingReleaseReply> {
  return postJson('/api/app/booking/release', intention, request);
}
