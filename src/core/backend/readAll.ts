/** The API cuts every reply here, and does not say that it did. */
const PAGE_ROWS = 1000;
/** About 6 kB of uuids, in an address that a gateway refuses from 8. */
const IDS_PER_REQUEST = 150;

type Query<Row> = {
  order(column: string): unknown;
  range(from: number, to: number): { throwOnError(): PromiseLike<{ data: Row[]; count?: number | null }> };
};

/** Selected columns that together tell every row apart. */
type Key<Row> = [keyof Row & string, ...(keyof Row & string)[]];

/**
 * Every row of a procedure that returns them in a full order of its own. Anything else takes `readAll`. A query
 * that asks for its exact count gets the pages after the first side by side, and one that does not, in turn.
 */
export async function readPages<Row>(query: Query<Row>): Promise<Row[]> {
  // All pages share the one query, so `then` has to send each before the next changes the range.
  const pageFrom = (from: number) =>
    query
      .range(from, from + PAGE_ROWS - 1)
      .throwOnError()
      .then((page) => page);

  const first = await pageFrom(0);
  const pages = Math.ceil((first.count ?? 0) / PAGE_ROWS);
  const others = Array.from({ length: pages }, (_, n) => n * PAGE_ROWS).slice(1);
  const rows = [first, ...(await Promise.all(others.map(pageFrom)))].flatMap(({ data }) => data);

  for (let last = first; first.count == null && last.data.length === PAGE_ROWS; rows.push(...last.data)) {
    last = await pageFrom(rows.length);
  }
  return rows;
}

/** Every row of `query`, in its order and then by `key`, without which pages overlap. Rejects if a page fails. */
export async function readAll<Row>(query: Query<Row>, ...key: Key<Row>): Promise<Row[]> {
  for (const column of key) query.order(column);
  const rows = await readPages(query);
  if (rows.length <= PAGE_ROWS) return rows;
  // A row written between two pages pushes one that was already read into the next.
  return [...new Map(rows.map((row) => [key.map((column) => row[column]).join(), row])).values()];
}

/** The distinct ids, in batches that each fit in an address. */
export function batchesOf(ids: readonly string[]): string[][] {
  const distinct = [...new Set(ids)];
  return Array.from({ length: Math.ceil(distinct.length / IDS_PER_REQUEST) }, (_, n) =>
    distinct.slice(n * IDS_PER_REQUEST, (n + 1) * IDS_PER_REQUEST),
  );
}

/** `readAll` for any number of ids. The query's order holds within a batch, so among the rows of one id. */
export async function readByIds<Row>(
  ids: readonly string[],
  queryOf: (batch: string[]) => Query<Row>,
  ...key: Key<Row>
): Promise<Row[]> {
  return (await Promise.all(batchesOf(ids).map((batch) => readAll(queryOf(batch), ...key)))).flat();
}
