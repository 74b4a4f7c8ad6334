import type { Sql } from '../kit/sql';

/** Makes `auth.uid()` and `auth.jwt()` name that user until the transaction ends. */
export async function setCaller(sql: Sql, userId: string) {
  await sql`
    select set_config('request.jwt.claim.sub', ${userId}, true),
      set_config('request.jwt.claims', ${JSON.stringify({ sub: userId })}, true)`;
}
