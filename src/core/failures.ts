/** A request that got no answer. `fetch` says so with a `TypeError`, which is also what a slip in the code throws. */
export class NetworkError extends Error {
  constructor(cause: Error) {
    super(cause.message, { cause });
    // The database client goes by the name to tell a timeout, which it must not retry.
    this.name = cause.name;
  }
}

/** The database's codes for a query that is wrongly written, such as one that names a missing column. */
const BAD_QUERY = /^(42(?!501)|PGRST(10|2))/;

/** Whoever refuses gives a `code`: the web API, the database, the sign-in service and the device all do. */
function isRefusal(error: unknown): boolean {
  return error instanceof Object && 'code' in error && !BAD_QUERY.test(String(error.code));
}

/** For a `catch` that carries on: logs what is neither a network failure nor a refusal. */
export function logFault(tag: string, error: unknown): void {
  if (!(error instanceof NetworkError || isRefusal(error))) console.error(`[${tag}]`, error);
}

/** The same for a promise, which then gives `fallback`: `.catch(recover('galeria', []))`. */
export function recover<T = void>(tag: string, fallback?: T) {
  return (error: unknown) => {
    logFault(tag, error);
    return fallback as T;
  };
}

/**
 * `recover` for a part that a read can do without. A read that is made `again` fails instead, which keeps the part
 * on screen.
 */
export function recoverAtFirst<T>(again: boolean, tag: string, fallback: T) {
  return (error: unknown) => {
    if (again) throw error;
    return recover(tag, fallback)(error);
  };
}
