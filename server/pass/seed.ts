import { lisbonDay } from '../kit/dates';
import { ACCOUNTS } from '../kit/people';
import { cycle, type Seed } from '../kit/seed';
import type { Sql } from '../kit/sql';
import { CLIENTS, THERAPISTS } from '../marketplace/samples/people';
import { openLevel } from './openLevel';
import { clientStanding, therapistStanding } from './standing';

const ORIGINS = ['instagram', 'google', 'instagram', 'direto', 'whatsapp', 'instagram', 'facebook', 'google'];

/** The sample accounts keep something to open: massagista@ a skin and a voucher. */
const WAITING = {
  [ACCOUNTS.massagista.id]: [9, 10],
  [ACCOUNTS.admin.id]: [7, 8],
  [ACCOUNTS.cliente.id]: [2],
};

export const seed: Seed = {
  // After the other areas, whose sessions and check-ins also earn points.
  order: 90,
  async run({ sql }) {
    await addDiligentYear(sql, ACCOUNTS.massagista.id);
    await sql.insertAll('chegadas_ao_perfil', [
      ...arrivals(ACCOUNTS.massagista.id, 30),
      ...arrivals(ACCOUNTS.admin.id, 9),
    ]);

    for (const { id } of THERAPISTS) await openRewards(sql, id);
    for (const { id } of [ACCOUNTS.cliente, ...CLIENTS]) await openRewards(sql, id, 'cliente');
  },
};

/** Enough check-ins to reach level 15 and its session without commission. */
async function addDiligentYear(sql: Sql, id: string) {
  await sql`
    insert into checkins_diarios (massagista_id, dia)
    select ${id}, current_date - days from generate_series(60, 360) days where days % 7 <> 0
    on conflict do nothing`;
  await sql`
    insert into booking_checkins (booking_id, user_id, kind, created_at)
    select b.id, b.massagista_id, moment, case moment when 'in' then b.starts_at else private.ends_at(b) end
    from bookings b, unnest(array['in', 'out']) moment
    where b.massagista_id = ${id} and b.status = 'completed'
    on conflict do nothing`;
}

function arrivals(massagista_id: string, days: number) {
  return Array.from({ length: days }, (_, day) => ({
    massagista_id,
    dia: lisbonDay(-day),
    origem: cycle(ORIGINS, day),
    n: cycle([2, 1, 3, 1, 1], day),
  }));
}

async function openRewards(sql: Sql, id: string, papel?: 'cliente') {
  const { porAbrir } = await (papel ? clientStanding : therapistStanding)(sql, id);
  for (const nivel of porAbrir) {
    if (!WAITING[id]?.includes(nivel)) await openLevel(sql, id, { nivel, papel });
  }
}
