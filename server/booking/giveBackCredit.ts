import type { Sql } from '../kit/sql';

/** Makes the credit that a booking held, if it held one, available again. */
export async function giveBackCredit(sql: Sql, { credit_id }: { credit_id: string | null }) {
  await sql`update milestone_credits set status = 'available' where id = ${credit_id}`;
}
