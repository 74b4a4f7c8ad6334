import { once } from 'node:events';
import { existsSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { serve } from '@hono/node-server';
import { Hono } from 'hono';
import { staticFiles } from '../server/http/staticFiles';

export const BACKEND_PATHS = /^\/(api|auth|rest|realtime|storage)\//;

export function requireBuild(folder: string) {
  if (!existsSync(`${folder}/index.html`))
    throw new Error(`${folder} is missing: run \`npm run build\` first.`);
}

/** Serves an export and the site's pictures as a plain file host would: nothing answers for the backend. */
export async function hostSamples(folder: string) {
  requireBuild(folder);
  const app = new Hono()
    .use(async (c, next) => (BACKEND_PATHS.test(c.req.path) ? c.notFound() : next()))
    .route('/', staticFiles(folder));
  const server = serve({ fetch: app.fetch, hostname: '127.0.0.1', port: 0 });
  await once(server, 'listening');
  return { url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`, stop: () => server.close() };
}
