import type { Sql } from './sql';

/**
 * Makes one person's requests wait here for each other until each has ended. Sent side by side, none would
 * otherwise count the others against a limit.
 */
export const inTurn = (sql: Sql, userId: string) =>
  sql`select pg_advisory_xact_lock(hashtextextended(${userId}, 0))`;
