import type { Intention } from './intentions';
import { insistentFetch } from './timedFetch';

export type Write = {
  intention: Intention;
  method?: 'POST' | 'DELETE';
  body?: object;
  /** Lets the request outlive a page that is being closed. */
  keepalive?: boolean;
};

/**
 * Whether the web API itself has looked at a request. A gateway's error or a hotel's sign-in page says nothing of it, and
 * being told to slow down says nothing of an earlier try.
 */
function isAnswer({ status, headers }: Response): boolean {
  const isVerdict = status < 500 && status !== 401 && status !== 429;
  return isVerdict && (headers.get('Content-Type') ?? 'json').includes('json');
}

/** Sends a write to the web API with the key under which the server does it once. */
export async function writeFetch(
  url: string,
  { intention, method = 'POST', body, keepalive }: Write,
  headers: Headers,
): Promise<Response> {
  headers.set('Idempotency-Key', intention.key);
  const response = await insistentFetch(url, { method, headers, keepalive, body: JSON.stringify(body) });
  if (isAnswer(response)) intention.end();
  return response;
}
