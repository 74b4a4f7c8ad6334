import { sql } from './backend';

/** The columns that each kind of write may touch; an empty list stands for all of them. */
export type WriteGrants = { insert?: string[]; update?: string[]; delete?: string[]; truncate?: string[] };

/** Reads the notation of an access entry: "insert(a, b) update delete". */
export function parseWrites(writes = ''): WriteGrants {
  const grants = [...writes.matchAll(/(\w+)\s*(?:\(([^)]*)\))?/g)];
  return Object.fromEntries(
    grants.map(([, kind, columns]) => [kind, [...(columns?.match(/\w+/g) ?? [])].sort()]),
  );
}

export async function grantedWrites(role: 'anon' | 'authenticated', table: string): Promise<WriteGrants> {
  const grants = await sql<{ kind: string; columns: string[] }>`
    select kind, '{}'::text[] as columns from unnest(array['insert', 'update', 'delete', 'truncate']) kind
    where has_table_privilege(${role}::name, ${table}::text, kind)
    union all
    select kind, array_agg(attname::text) from unnest(array['insert', 'update']) kind, pg_attribute
    where attrelid = ${table}::text::regclass and attnum > 0
      and has_column_privilege(${role}::name, attrelid, attnum, kind)
      and not has_table_privilege(${role}::name, attrelid, kind)
    group by kind`;
  return Object.fromEntries(grants.map(({ kind, columns }) => [kind, columns.sort()]));
}
