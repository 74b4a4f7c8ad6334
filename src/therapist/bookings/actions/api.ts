import type { Intention } from '@/core/backend/intentions';
import { orStored } from '@/core/backend/outcome';
import { postJson } from '@/core/backend/postJson';
import type { Reply } from '@/core/backend/reply';
import { supabase } from '@/core/backend/supabase';
import type { BookingRefuseRequest, BookingReleaseRequest, BookingRespondRequest } from './requests';

const marcacao = (id: string) => supabase.from('bookings').select('id').eq('id', id);

export async function responderAoPedido(
  intention: Intention,
  request: BookingRespondRequest,
): Promise<Reply> {
  const { bookingId, status } = request;
  const reply = await postJson('/api/app/booking/respond', intention, request);
  return orStored(reply, () => marcacao(bookingId).eq('status', status).maybeSingle());
}

/** Refused with `tarde` in the last 30 minutes before the start. */
export async function retirarMarcacao(intention: Intention, request: BookingRefuseRequest): Promise<Reply> {
  const reply = await postJson('/api/app/booking/refuse', intention, request);
  return orStored(reply, () => marcacao(request.bookingId).eq('status', 'declined').maybeSingle());
}

/** Not ok with `tesouraria` still confirms the session: the transfer follows once the bank clears it. */
export async function libertarPagamento(
  intention: Intention,
  request: BookingReleaseRequest,
): Promise<Reply> {
  const reply = await postJson('/api/app/booking/release', intention, request);
  return orStored(reply, () =>
    marcacao(request.bookingId).not('release_requested_at', 'is', null).maybeSingle(),
  );
}
