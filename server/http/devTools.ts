import { Hono } from 'hono';
import { html } from 'hono/html';
import { z } from 'zod';
import type { Email } from '../embedded/inbox';
import { sameSecret } from '../embedded/secrets';
import { setCaller } from '../embedded/setCaller';
import { page } from '../kit/page';
import { isFromThisComputer } from './origins';
import type { Services } from './Services';

export type About = { dataDir: string; endpoints: string[] };

const Statement = z.object({
  text: z.string(),
  params: z.array(z.unknown()),
  /** Runs it with this user's rights, and keeps none of its changes. */
  tryAs: z.uuid().optional(),
});

/** The inbox and what tests need. Closed to the network even when the rest is open to it. */
export function devTools({ supabase, inbox, secrets, routes, dataDir }: Services) {
  const app = new Hono();
  app.use(async (c, next) => (isFromThisComputer(c) ? next() : c.notFound()));

  app.get('/inbox', (c) => {
    const to = c.req.query('to');
    return to ? c.json(inbox.list(to)) : inboxPage(inbox.list());
  });

  app.get('/about', (c) => {
    const endpoints = routes.map(({ method, path }) => `${method} ${path}`);
    return c.json({ dataDir, endpoints } satisfies About);
  });

  app.post('/sql', async (c) => {
    if (!sameSecret(c.req.header('apikey') ?? '', secrets.secretKey)) return c.json({ ok: false }, 401);
    try {
      const { text, params, tryAs } = Statement.parse(await c.req.json());
      const rows = await supabase.transaction(async ({ sql, exec }) => {
        if (!tryAs) return sql.query(text, params);
        await setCaller(sql, tryAs);
        await exec('savepoint attempt; set local role authenticated');
        const result = await sql.query(text, params);
        await exec('rollback to attempt');
        return result;
      });
      return c.json({ ok: true, rows });
    } catch (error) {
      const { code, message } = error as Error & { code?: string };
      return c.json({ ok: false, code, message }, 400);
    }
  });

  return app;
}

function inboxPage(emails: Email[]) {
  const items = emails.map(({ to, subject, code, sentAt, text }) => {
    const [link] = /https?:\S+/.exec(text) ?? [];
    return html`<article>
      <h2>${code ? html`<code>${code}</code>` : subject}</h2>
      <p>${to}</p>
      <small>${sentAt.slice(11, 19)} UTC${link && html` · <a href="${link}">ligação</a>`}</small>
    </article>`;
  });
  return page('Caixa de entrada', html`${items.length > 0 ? items : html`<p>Ainda não chegou nada.</p>`}`);
}
