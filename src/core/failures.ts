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

/** Any other failure comes from a server in trouble, or is the page of a hotel's network: it answers nothing. */
export const refuses = (status: number) => status >= 400 && status < 500 && status !== 429;

function isLoss(error: unknown): boolean {
  if (error instanceof NetworkError) return true;
  // The web API's errors bring the status. The database's have it as their hint, which is empty for a page.
  const { httpStatus, hint } = Object(error);
  const status = Number(httpStatus ?? hint ?? Number.NaN);
  return !Number.isNaN(status) && !refuses(status);
}

/** Goes with each load of a screen, from the loader to the parts that the screen can do without. */
export type Again = {
  /** The read had better fail than bring less than is on screen. */
  onScreen?: boolean;
  /** Set when a part was lost: the load is made again within seconds. */
  lost?: boolean;
};

function lose(again: Again, error: unknown): void {
  if (again.onScreen) throw error;
  again.lost = true;
}

/** `recover` for a part that a read can do without. One that is lost is asked for again, and stays if it is on screen. */
export function recoverAtFirst<T>(again: Again, tag: string, fallback: T) {
  return (error: unknown) => {
    if (isLoss(error)) lose(again, error);
    return recover(tag, fallback)(error);
  };
}

/** The same for answers of the database that were not made to throw. */
export function doWithout(again: Again, ...parts: ({ status: number; error: unknown } | null)[]): void {
  const lost = parts.find((part) => part?.error && !refuses(part.status));
  if (lost) lose(again, lost.error);
}
