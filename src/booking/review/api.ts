import { type Outcome, outcomeOf } from '@/core/backend/outcome';
import { supabase } from '@/core/backend/supabase';
import type { Inserts } from '@/rules/records/schema';

export const COMENTARIO_MAX = 600;
export const ESTRELAS = [1, 2, 3, 4, 5];

/** What the app writes to `reviews`; the backend adds whom it is about. */
type Review = Inserts['reviews'];

type Avaliacao = { bookingId: string; recommend: boolean; rating?: number | null; comment?: string | null };

/** A therapist sends the recommendation alone; a comment only goes with a rating. Never rejects. */
export async function enviarAvaliacao({
  bookingId,
  recommend,
  rating,
  comment,
}: Avaliacao): Promise<Outcome> {
  if (rating != null && !ESTRELAS.includes(rating)) return 'failed';
  const autor = (await supabase.storedSession())?.user;
  if (!autor) return 'failed';

  const review: Review = { booking_id: bookingId, author_id: autor.id, recommend };
  if (rating != null) {
    review.rating = rating;
    review.comment = comment?.trim().slice(0, COMENTARIO_MAX) || null;
  }

  const reviews = supabase.from('reviews');
  return outcomeOf(reviews.insert(review), () =>
    reviews.select('booking_id').match({ booking_id: bookingId, author_id: autor.id }).maybeSingle(),
  );
}
