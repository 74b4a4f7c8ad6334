import type { Chegadas } from '@/pass/replies';
import { temFerramentaDoPerfil } from '@/rules/pass/ferramentas';
import { lisbonDay } from '../kit/dates';
import type { Caller } from '../kit/route';
import type { Sql } from '../kit/sql';
import { openedLevels } from './standing';

const WINDOW_DAYS = 30;

/** Null until the therapist has both the tool and a public page. */
export async function arrivalsOf(sql: Sql, user: Caller): Promise<Chegadas | null> {
  const resgatados = new Set(await openedLevels(sql, user.id, 'massagista'));
  if (!temFerramentaDoPerfil('chegadas', { admin: user.isAdmin, resgatados })) return null;

  const windowStart = lisbonDay(1 - WINDOW_DAYS);
  const page = await sql.one<{ desde: string }>`
    select greatest((verified_at at time zone 'Europe/Lisbon')::date::text, ${windowStart}) as desde
    from profiles where id = ${user.id} and verified_at is not null`;
  if (!page) return null;

  const porOrigem = await sql<{ origem: string; n: number }>`
    select origem, sum(n)::integer as n from chegadas_ao_perfil
    where massagista_id = ${user.id} and dia >= ${page.desde}::date
    group by origem order by 2 desc, origem`;
  const total = porOrigem.reduce((sum, { n }) => sum + n, 0);
  return { desde: page.desde, completa: page.desde === windowStart, total, porOrigem };
}
