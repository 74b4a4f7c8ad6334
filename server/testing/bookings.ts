import type { Booking } from '@/rules/records/booking';
import { sessionAt } from '../kit/dates';
import {
  AFTER_THE_SESSION,
  type BookingPlan,
  type BookingState,
  createBookings,
} from '../marketplace/createBookings';
import { sql } from './backend';

type Someone = { id: string };

let made = 0;

/**
 * A booking in that state: unless changed, 60 minutes of relaxamento for 60 € at the therapist's
 * space, at 10:00 on a day of its own, two to twenty-one days from today.
 */
export async function newBooking(
  client: Someone,
  therapist: Someone,
  state: BookingState,
  changes: Partial<BookingPlan> = {},
) {
  const days = (2 + (made++ % 20)) * (AFTER_THE_SESSION.includes(state) ? -1 : 1);
  const [booking] = await createBookings(sql, [
    {
      state,
      cliente_id: client.id,
      massagista_id: therapist.id,
      starts_at: sessionAt(days, '10:00'),
      ...changes,
    },
  ]);
  return booking as Booking;
}

export const readBooking = (id: string) => sql.one`select * from bookings where id = ${id}`;
