import { newIntention } from '@/core/backend/intentions';
import { foundBy, type Outcome, orStored, outcomeOfReply } from '@/core/backend/outcome';
import { postJson } from '@/core/backend/postJson';
import { supabase } from '@/core/backend/supabase';
import { DEMO } from '@/core/settings';
import type { BookingCheckinRequest, BookingCheckinStatus } from '../records';
import { carimboDe } from './carimbos';

export async function lerCarimbos(bookingId: string): Promise<BookingCheckinStatus[]> {
  if (DEMO) return [];
  const { data } = await supabase
    .from('booking_checkins_status')
    .select('user_id, kind, created_at')
    .eq('booking_id', bookingId)
    .throwOnError();
  return data;
}

export async function enviarCarimbo(request: BookingCheckinRequest): Promise<Outcome> {
  const eu = (await supabase.storedSession())?.user.id;
  const reply = await postJson('/api/app/booking/checkin', newIntention(), request, { allowEmpty: true });
  const guardado = foundBy(
    () => lerCarimbos(request.bookingId),
    (carimbos) => carimboDe(carimbos, eu, request.kind) !== null,
  );
  return outcomeOfReply(await orStored(reply, guardado));
}
