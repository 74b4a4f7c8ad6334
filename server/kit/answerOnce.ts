import { createHash } from 'node:crypto';
import type { Sql } from './sql';

type Given = { status: number; body: string };

/**
 * Does the work of one request once: a repetition gets the first answer again. It belongs inside the transaction of
 * the work, so that a refusal, which rolls back, leaves nothing behind. A repetition that comes while the first is
 * still running waits for it at the primary key.
 *
 * `request` is whatever tells one from another: who, the key they sent, and what they asked. So a key that comes with
 * a corrected draft, from someone else or for another endpoint finds no answer but its own.
 */
export async function answerOnce(
  sql: Sql,
  userId: string | undefined,
  request: unknown[],
  work: () => Promise<Response>,
): Promise<Response> {
  const id = createHash('sha256')
    .update(JSON.stringify([userId, ...request]))
    .digest('hex');
  const isFirst = await sql.one`
    insert into given_answers (id, user_id) values (${id}, ${userId}) on conflict do nothing returning id`;
  if (!isFirst) {
    const given = await sql.one<Given>`select status, body from given_answers where id = ${id}`;
    return new Response(given?.body, {
      status: given?.status,
      headers: { 'content-type': 'application/json' },
    });
  }

  const response = await work();
  // Whoever erases their account takes this row along before it is filled.
  await sql`
    update given_answers set status = ${response.status}, body = ${await response.clone().text()}
    where id = ${id}`;
  return response;
}
