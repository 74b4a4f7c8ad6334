import { z } from 'zod';
import {
  type LembretesPostRequest,
  type LembretesReply,
  SEMANAS_DOS_LEMBRETES,
} from '@/rules/client/lembretes';
import { temFerramentaDoPerfil } from '@/rules/pass/ferramentas';
import { type Caller, get, post, refuse } from '../kit/route';
import type { Sql } from '../kit/sql';
import { openedLevels } from '../pass/standing';

const PATH = '/api/app/lembretes';

async function hasTheTool(sql: Sql, user: Caller) {
  if (user.role !== 'massagista') return false;
  const resgatados = new Set(await openedLevels(sql, user.id, 'massagista'));
  return temFerramentaDoPerfil('lembretes', { admin: user.isAdmin, resgatados });
}

/** Nothing is sent from here, so a client counts as reminded when a reminder fell due in the last 90 days. */
function countReminded(sql: Sql, therapistId: string, weeks: number | null) {
  return sql.one<{ lembrados: number; voltaram: number }>`
    select
      count(distinct b.cliente_id)::integer as lembrados,
      count(distinct b.cliente_id) filter (where next_booked is not null)::integer as voltaram
    from bookings b
    join lembretes l on l.user_id = b.cliente_id and l.ligado,
    lateral (
      select b.starts_at + ${weeks}::integer * interval '1 week' as due, min(created_at) as next_booked
      from bookings
      where cliente_id = b.cliente_id and massagista_id = b.massagista_id and starts_at > b.starts_at
    ) reminder
    where b.massagista_id = ${therapistId} and b.status = 'completed'
      and due between now() - interval '90 days' and now() and coalesce(next_booked > due, true)`;
}

export const readReminders = get(PATH, { auth: 'user' }, async ({ sql, user }): Promise<LembretesReply> => {
  const saved = await sql.one<{ ligado: boolean; semanas: number | null }>`
    select ligado, semanas from lembretes where user_id = ${user.id}`;
  const semanas = saved?.semanas ?? null;
  const { lembrados = 0, voltaram = 0 } = (await countReminded(sql, user.id, semanas)) ?? {};
  return {
    massagista: { tem: await hasTheTool(sql, user), semanas, lembrados, voltaram },
    cliente: saved?.ligado ?? false,
  };
});

const Choice = z.toZod<LembretesPostRequest>()(
  z.union([
    z.strictObject({ ligado: z.boolean() }),
    z.strictObject({ semanas: z.literal(SEMANAS_DOS_LEMBRETES).nullable() }),
  ]),
);

export const saveReminders = post(PATH, { auth: 'user', body: Choice }, async ({ sql, user, body }) => {
  await sql`insert into lembretes (user_id) values (${user.id}) on conflict do nothing`;
  if ('ligado' in body) {
    await sql`update lembretes set ligado = ${body.ligado} where user_id = ${user.id}`;
    return;
  }
  if (!(await hasTheTool(sql, user))) refuse('naoPode', 403);
  await sql`update lembretes set semanas = ${body.semanas} where user_id = ${user.id}`;
});
