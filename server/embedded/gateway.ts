import type { Context } from 'hono';
import { TEST_DOMAIN } from '../kit/people';
import type { Supabase } from './openSupabase';

const CODE_COOLDOWN_SECONDS = 60;

/** Hands a request for auth, REST or storage to lite, mending where it departs from Supabase. */
export async function forwardToSupabase(supabase: Supabase, { req }: Context) {
  const headers = new Headers(req.raw.headers);
  // Read before queueing: a slow upload must not hold up everyone else.
  let body: BodyInit | undefined = req.raw.body ? await req.arrayBuffer() : undefined;
  const posts = (path: string) => req.method === 'POST' && req.path.startsWith(path);

  if (posts('/auth/v1/signup')) {
    // Lite would give a session, and a password to come back with, for an address that nobody has proved.
    const msg = 'Sign in with an e-mail code.';
    return Response.json({ code: 422, error_code: 'signup_disabled', msg }, { status: 422 });
  }
  if (posts('/auth/v1/verify')) {
    const json = await req.json().catch(() => null);
    // Lite knows the e-mail code only by its older name.
    if (json?.type === 'email') body = JSON.stringify({ ...json, type: 'magiclink' });
    headers.delete('content-length');
  }
  if (posts('/auth/v1/otp')) {
    const seconds = await secondsUntilNextCode(supabase, await req.json().catch(() => null));
    if (seconds > 0) {
      const msg = `For security purposes, you can only request this after ${seconds} seconds.`;
      return Response.json({ code: 429, error_code: 'over_email_send_rate_limit', msg }, { status: 429 });
    }
  }
  if (body instanceof ArrayBuffer && body.byteLength === 0) body = undefined;

  const response = await supabase.fetch(new Request(req.url, { method: req.method, headers, body }));
  if (!response.ok || !posts('/storage/v1/object/sign/')) return response;

  // The client expects another key, and adds the prefix itself.
  const signed = (await response.text()).replaceAll('"signedUrl":"/storage/v1/', '"signedURL":"/');
  return new Response(signed, { headers: { 'content-type': 'application/json' } });
}

/** Lite sends codes without limit. Here only the made-up accounts may ask for one after another. */
async function secondsUntilNextCode(supabase: Supabase, body: { email?: unknown } | null) {
  const email = String(body?.email).toLowerCase();
  if (email.endsWith(`@${TEST_DOMAIN}`)) return 0;
  const wait = await supabase.transaction(
    ({ sql }) => sql.one<{ seconds: number | null }>`
      select ceil(${CODE_COOLDOWN_SECONDS} - extract(epoch from now() - recovery_sent_at)) as seconds
      from auth.users where email = ${email}`,
  );
  return wait?.seconds ?? 0;
}
