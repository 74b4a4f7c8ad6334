import type { Intention } from '@/core/backend/intentions';
import { orStored } from '@/core/backend/outcome';
import { postJson } from '@/core/backend/postJson';
import { supabase } from '@/core/backend/supabase';
import { logFault } from '@/core/failures';
import { DEMO } from '@/core/settings';
import { openHostedFlow } from '@/platform/browser';
import type { Booking } from '@/rules/records/booking';
import type {
  BookingCancelReply,
  BookingCancelRequest,
  BookingCheckoutReply,
  BookingCheckoutRequest,
} from '@/rules/records/bookingApi';

export type ResultadoDoPagamento = 'paid' | 'cancelled' | 'comped' | 'massagista_sem_pagamentos' | 'error';

export type ResultadoDoCancelamento =
  | { ok: true; kind: 'reembolsado'; refundCents: number }
  | { ok: true; kind: 'gratis' }
  | { ok: false; error: string };

const ESPERA_MS = 4000;
const ENTRE_LEITURAS_MS = 1000;

/** Who returns from the bank's app by Quorela's own icon leaves the page behind, and may well have paid. */
async function pagouSemVoltar(id: string): Promise<boolean> {
  for (const prazo = Date.now() + ESPERA_MS; ; ) {
    if (await estaPaga({ id, payment_status: 'none' })) return true;
    if (Date.now() >= prazo) return false;
    await new Promise((resolve) => setTimeout(resolve, ENTRE_LEITURAS_MS));
  }
}

/** Never rejects. After "paid" the booking may still read as unpaid for a moment: read it again later. */
export async function payBooking(intention: Intention, bookingId: string): Promise<ResultadoDoPagamento> {
  const request: BookingCheckoutRequest = { bookingId };
  const reply = await postJson<BookingCheckoutReply>('/api/app/booking/checkout', intention, request);
  if (!reply.ok && reply.error === 'massagista_sem_pagamentos') return reply.error;
  // One that was paid on another device is refused.
  if (!reply.ok) return (await estaPaga({ id: bookingId, payment_status: 'none' })) ? 'paid' : 'error';
  if (reply.kind === 'comped') return 'comped';
  if (reply.kind !== 'url' || !reply.url) return 'error';

  try {
    const end = await openHostedFlow(reply.url);
    const paga = end.returned ? end.status !== 'cancel' : await pagouSemVoltar(bookingId);
    return paga ? 'paid' : 'cancelled';
  } catch (error) {
    logFault('pagamento', error);
    return 'error';
  }
}

/** Whether a booking is paid by now, which decides what calling it off costs. Null when it cannot be read. */
export async function estaPaga(mostrada: Pick<Booking, 'id' | 'payment_status'>): Promise<boolean | null> {
  if (DEMO) return mostrada.payment_status === 'paid';
  const { data } = await supabase
    .from('bookings')
    .select('payment_status')
    .eq('id', mostrada.id)
    .maybeSingle();
  return data && data.payment_status === 'paid';
}

async function lerCancelamento(id: string): Promise<{ data: BookingCancelReply | null; error: unknown }> {
  const { data, error } = await supabase
    .from('bookings')
    .select('refund_amount_cents')
    .eq('id', id)
    .eq('status', 'cancelled')
    .maybeSingle();
  const refundCents = data?.refund_amount_cents;
  return { data: data && (refundCents ? { kind: 'reembolsado', refundCents } : { kind: 'gratis' }), error };
}

/** Never rejects. The error is `rede` when nobody knows whether it went through. */
export async function cancelBooking(
  intention: Intention,
  bookingId: string,
): Promise<ResultadoDoCancelamento> {
  const request: BookingCancelRequest = { bookingId };
  const reply = await orStored(
    await postJson<BookingCancelReply>('/api/app/booking/cancel', intention, request),
    () => lerCancelamento(bookingId),
  );
  if (!reply.ok) return { ok: false, error: reply.error ?? 'rede' };
  if (reply.kind === 'reembolsado')
    return { ok: true, kind: reply.kind, refundCents: reply.refundCents ?? 0 };
  return reply.kind === 'gratis' ? { ok: true, kind: reply.kind } : { ok: false, error: 'estado' };
}
