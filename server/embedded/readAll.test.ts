import { randomUUID } from 'node:crypto';
import { readAll, readByIds } from '@/core/backend/readAll';
import { newTherapist, type TestUser } from '../testing/accounts';
import { sql } from '../testing/backend';

const ROWS = 2000;
let therapist: TestUser;

const expenses = () =>
  therapist.supabase.from('expenses').select('id, massagista_id').order('spent_on', { ascending: false });

/** All on one day, so that only the key orders them. */
const spend = (count: number, daysAgo: number) => sql<{ id: string }>`
  insert into expenses (massagista_id, spent_on, category, amount_cents)
  select ${therapist.id}, current_date - ${daysAgo}::integer, 'outro', 100 from generate_series(1, ${count})
  returning id`;

let ids: string[];
beforeEach(async () => {
  therapist = await newTherapist();
  ids = (await spend(ROWS, 1)).map(({ id }) => id).sort();
});

test('reads past the API’s cut, each row once even when another is written between two pages', async () => {
  expect((await expenses()).data).toHaveLength(1000);

  const query = expenses();
  const interrupted = {
    order: (column: string) => query.order(column),
    range: (from: number, to: number) => ({
      async throwOnError() {
        if (from === 1000) await spend(1, 0);
        return query.range(from, to).throwOnError();
      },
    }),
  };
  expect((await readAll(interrupted, 'id')).map(({ id }) => id)).toEqual(ids);
});

test('asks for the other pages side by side when it knows how many there are', async () => {
  const query = therapist.supabase.from('expenses').select('id', { count: 'exact' });
  await spend(ROWS / 2, 1);
  const events: string[] = [];
  const watched = {
    order: (column: string) => query.order(column),
    range: (from: number, to: number) => ({
      throwOnError() {
        events.push('asked');
        const page = query.range(from, to).throwOnError();
        return page.then((reply) => {
          events.push('answered');
          return reply;
        });
      },
    }),
  };
  expect(new Set((await readAll(watched, 'id')).map(({ id }) => id)).size).toBe(1.5 * ROWS);
  expect(events).toEqual(['asked', 'answered', 'asked', 'asked', 'answered', 'answered']);
});

test('reads by more ids than fit in an address, and past the cut within one batch', async () => {
  const owners = [...Array.from({ length: 700 }, () => randomUUID()), therapist.id];
  const rows = await readByIds(owners, (batch) => expenses().in('massagista_id', batch), 'id');
  expect(rows.map(({ id }) => id)).toEqual(ids);
});
