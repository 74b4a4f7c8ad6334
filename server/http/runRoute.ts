import type { Context as HonoContext } from 'hono';
import type { z } from 'zod';
import type { Session } from '../embedded/sessions';
import { setCaller } from '../embedded/setCaller';
import { answerOnce } from '../kit/answerOnce';
import { type Caller, type Context, Refusal, type Route, refuse } from '../kit/route';
import type { Sql } from '../kit/sql';
import { isOwnOrigin } from './origins';
import type { Services } from './Services';

/** Checks the caller, then the input, and runs the handler in one transaction. */
export async function runRoute(route: Route, c: HonoContext, { supabase, realtime }: Services) {
  const origin = new URL(c.req.url).origin;
  const sentFrom = c.req.header('origin');
  const appOrigin = sentFrom && isOwnOrigin(sentFrom, c) ? sentFrom : null;
  const broadcasts: Parameters<Context['broadcast']>[] = [];

  try {
    const input =
      route.body && (await (route.form ? c.req.parseBody() : c.req.json()).catch(() => undefined));
    const authorization = route.auth !== 'public' && c.req.header('authorization');
    const session = authorization && (await supabase.sessionOf(authorization));

    const response = await supabase.transaction(async ({ sql, files }) => {
      const user = session ? await actAs(sql, session) : null;
      if (!user && (route.auth === 'user' || route.auth === 'admin')) {
        refuse(route.unauthorized ?? 'unauthorized', 401);
      }
      if (route.auth === 'admin' && !user?.isAdmin) refuse('forbidden', 403);

      const work = async () => {
        const reply = await route.handle({
          sql,
          files,
          user,
          origin,
          appOrigin,
          params: c.req.param(),
          body: parse(route, route.body, input),
          query: parse(route, route.query, c.req.query()),
          broadcast: (...message) => broadcasts.push(message),
        });
        if (isResponse(reply)) return reply;
        return Response.json(route.method === 'GET' ? reply : { ok: true, ...(reply as object) });
      };
      // A public endpoint does not know who asks, and its answer may be a way to sign in.
      const key = route.method !== 'GET' && route.auth !== 'public' && c.req.header('idempotency-key');
      return key ? answerOnce(sql, user?.id, [key, route.method, c.req.path, input], work) : work();
    }, origin);

    for (const message of broadcasts) realtime.broadcast(...message);
    return response;
  } catch (error) {
    const { message, status, extra } = asRefusal(error, route);
    return Response.json({ ok: false, [route.codeField ?? 'error']: message, ...extra }, { status });
  }
}

/** By its tag: where a server has put in a class of its own, what `Response.json` makes is no instance of it. */
const isResponse = (reply: unknown): reply is Response => String(reply) === '[object Response]';

async function actAs(sql: Sql, { id, sessionId }: Session) {
  await setCaller(sql, id);
  const caller = await sql.one<Caller>`
    select id, u.email, p.role, p.is_admin or p.conta_da_casa as "isAdmin", p.conta_da_casa as "isHouse"
    from profiles p join auth.users u using (id)
    where id = ${id} and p.deleted_at is null`;
  return caller ? { ...caller, sessionId } : null;
}

const invalidInput = (route: Route) => new Refusal(route.invalid ?? 'dados', 400);

function parse(route: Route, schema: z.ZodType | undefined, input: unknown) {
  const result = schema?.safeParse(input);
  if (result && !result.success) throw invalidInput(route);
  return result?.data;
}

/** What the database turns down is the caller's mistake too; anything else is ours. */
function asRefusal(error: unknown, route: Route) {
  if (error instanceof Refusal) return error;
  const { code = '', message } = error as Error & { code?: string };
  if (code === 'P0001') return new Refusal(message, 400);
  if (code === '23P01') return new Refusal('ocupado', 409);

  console.error(`[backend] ${route.method} ${route.path}:`, code ? `${code} ${message}` : error);
  return /^2[23]/.test(code) ? invalidInput(route) : new Refusal('servidor', 500);
}
