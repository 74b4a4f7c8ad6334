import { getRequestListener } from '@hono/node-server';
import { Hono } from 'hono';
import { post } from '../kit/route';
import { refuseAndKeep } from '../money/refuseAndKeep';
import { runRoute } from './runRoute';
import type { Services } from './Services';

test('a refusal that keeps what was written is still one where a server has replaced `Response`', async () => {
  getRequestListener(() => new Response());
  const route = post('/', { auth: 'public' }, () => refuseAndKeep('codigo', 404));
  const services = { supabase: { transaction: (work: (context: object) => unknown) => work({}) } };
  const app = new Hono().post('/', (c) => runRoute(route, c, services as unknown as Services));

  const response = await app.request('/', { method: 'POST' });
  expect([response.status, await response.json()]).toEqual([404, { ok: false, error: 'codigo' }]);
});
