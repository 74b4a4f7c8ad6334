import { verify } from 'hono/jwt';
import { z } from 'zod';
import type { Sql } from '../kit/sql';

export type Session = { id: string; sessionId: string };

const Claims = z.object({ sub: z.guid(), session_id: z.guid() });

/**
 * The user and the sign-in behind an `Authorization` header, while that sign-in lasts. A good signature
 * is not enough: lite signs the addresses of files with the same secret, and takes those tokens for users.
 */
export async function findSession(sql: Sql, jwtSecret: string, authorization: string) {
  const token = authorization.replace(/^Bearer /, '');
  const { data } = Claims.safeParse(await verify(token, jwtSecret, 'HS256').catch(() => null));
  if (!data) return undefined;
  return sql.one<Session>`
    select user_id as id, id as "sessionId" from auth.sessions where id = ${data.session_id} and user_id = ${data.sub}`;
}
