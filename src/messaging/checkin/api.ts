import { apiFetch } from '@/core/backend/apiFetch';
import { newIntention } from '@/core/backend/intentions';
import { supabase } from '@/core/backend/supabase';
import { recover } from '@/core/failures';
import { DEMO } from '@/core/settings';
import { demoConversa } from '@/marketplace/demo/conversa';
import type { BookingCheckinRequest, BookingCheckinStatus } from '../records';

export async function lerCarimbos(bookingId: string): Promise<BookingCheckinStatus[]> {
  if (DEMO) return demoConversa().carimbos;
  const { data } = await supabase
    .from('booking_checkins_status')
    .select('user_id, kind, created_at')
    .eq('booking_id', bookingId)
    .throwOnError();
  return data;
}

export function enviarCarimbo(request: BookingCheckinRequest): Promise<boolean> {
  return apiFetch('/api/app/booking/checkin', { intention: newIntention(), body: request }).then(
    (response) => response.ok,
    recover('checkin', false),
  );
}
