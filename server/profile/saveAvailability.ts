import { z } from 'zod';
import type { AvailabilitySaveRequest } from '@/rules/records/availability';
import { MAX_PER_DAY, overlaps } from '@/rules/slots/janelas';
import type { Sql } from '../kit/sql';

const time = z.iso.time({ precision: -1 });

const Window = z
  .object({ weekday: z.int().min(0).max(6), start: time, end: time })
  .refine(({ start, end }) => start < end);

export const AvailabilityRequest = z.toZod<AvailabilitySaveRequest>()(
  z.object({
    windows: z
      .array(Window)
      .refine((windows) =>
        [...Map.groupBy(windows, ({ weekday }) => weekday).values()].every(
          (day) => day.length <= MAX_PER_DAY && !overlaps(day),
        ),
      ),
  }),
);

/** Replaces the whole week. Bookings already made stay as they are. */
export async function saveAvailability(sql: Sql, userId: string, { windows }: AvailabilitySaveRequest) {
  // Without the lock, two saves at once would each delete the old week and both add their own.
  await sql`select from profiles where id = ${userId} for no key update`;
  await sql`delete from availability where massagista_id = ${userId}`;
  await sql.insertAll(
    'availability',
    windows.map(({ weekday, start, end }) => ({
      massagista_id: userId,
      weekday,
      start_time: start,
      end_time: end,
    })),
  );
  return {};
}
