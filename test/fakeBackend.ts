export type SentRequest = { route: string; query: URLSearchParams; headers: Headers; body: unknown };

/** A JSON body, a whole `Response`, or a function that gives either. One that throws is a network failure. */
type Answer = ((request: SentRequest) => unknown) | object | string | number | boolean | null;

const MAX_ROWS = 1000;
const MAX_ADDRESS = 8192;

const answers = new Map<string, Answer>();
let requests: SentRequest[] = [];

/** Importing this module puts it in the place of the network. A route reads "POST /api/locale". */
export const backend = {
  on(route: string, answer: Answer) {
    answers.set(route, answer);
  },
  sent: (route: string) => requests.filter((request) => request.route === route),
};

export function withStatus(status: number, body: unknown = {}): Response {
  return new Response(JSON.stringify(body), { status, headers: { 'Content-Type': 'application/json' } });
}

export function offline(): never {
  throw new TypeError('Network request failed');
}

/** The rows that the database API would send: the range asked for, silently cut at its maximum. */
function pageOf(rows: unknown[], query: URLSearchParams) {
  const offset = Number(query.get('offset'));
  return rows.slice(offset, offset + Math.min(Number(query.get('limit') ?? MAX_ROWS), MAX_ROWS));
}

globalThis.fetch = async (input, init) => {
  const url = new URL(String(input));
  const request = {
    route: `${init?.method ?? 'GET'} ${url.pathname}`,
    query: url.searchParams,
    headers: new Headers(init?.headers),
    body: typeof init?.body === 'string' ? JSON.parse(init.body) : init?.body,
  };
  requests.push(request);

  if (url.href.length > MAX_ADDRESS) return withStatus(414);
  if (!answers.has(request.route)) {
    const message = `No answer for ${request.route}`;
    // Many reads are beside the point of a test. A write is not, and may have gone to a wrong address.
    if (!request.route.startsWith('GET')) console.error(message);
    return withStatus(404, { message });
  }
  const answer = answers.get(request.route);
  const reply = typeof answer === 'function' ? await answer(request) : answer;
  if (reply instanceof Response) return reply.clone();
  if (!Array.isArray(reply) || !url.pathname.startsWith('/rest/')) return withStatus(200, reply);
  const rows = pageOf(reply, request.query);
  if (!request.headers.get('Accept')?.includes('pgrst.object')) return withStatus(200, rows);
  // The caller asked for a single row.
  return rows.length === 1 ? withStatus(200, rows[0]) : withStatus(406, { code: 'PGRST116' });
};

beforeEach(() => {
  answers.clear();
  requests = [];
});
