export type Row = Record<string, unknown>;
export type Query = (text: string, params: unknown[]) => Promise<unknown[]>;
export type Sql = ReturnType<typeof createSql>;

/** Quotes a table or column name, with its schema if it has one. */
export const identifier = (name: string) =>
  name
    .split('.')
    .map((part) => `"${part.replaceAll('"', '""')}"`)
    .join('.');

/** Undefined values are left out, so the column keeps its default. */
const columnsOf = (row: object) =>
  Object.entries(row)
    .filter(([, value]) => value !== undefined)
    .map(([column]) => identifier(column))
    .join(', ');

/** SQL as a tagged template. Every interpolated value travels as a parameter, never as text. */
export function createSql(query: Query) {
  function sql<T = Row>(strings: TemplateStringsArray, ...values: unknown[]) {
    const text = strings.reduce((before, after, index) => `${before}$${index}${after}`);
    return query(
      text,
      values.map((value) => value ?? null),
    ) as Promise<T[]>;
  }

  async function insertAll<T = Row>(table: string, rows: readonly object[]) {
    const inserted: unknown[] = [];
    for (const [columns, alike] of Map.groupBy(rows, columnsOf)) {
      const text = `insert into ${identifier(table)} (${columns})
        select ${columns} from jsonb_populate_recordset(null::${identifier(table)}, $1) returning *`;
      inserted.push(...(await query(text, [JSON.stringify(alike)])));
    }
    return inserted as T[];
  }

  return Object.assign(sql, {
    query,
    insertAll,

    /** The first row, if there is one. */
    async one<T = Row>(strings: TemplateStringsArray, ...values: unknown[]) {
      return (await sql<T>(strings, ...values)).at(0);
    },

    async insert<T = { id: string }>(table: string, row: object) {
      return (await insertAll<T>(table, [row]))[0] as T;
    },

    /** Sets the given columns of the row with that id. */
    async update(table: string, id: string, changes: object) {
      const columns = columnsOf(changes);
      const text = `update ${identifier(table)} set (${columns}) =
        (select ${columns} from jsonb_populate_record(null::${identifier(table)}, $1)) where id = $2`;
      await query(text, [JSON.stringify(changes), id]);
    },
  });
}
