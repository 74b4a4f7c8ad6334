import type { PapelDoPasse, PerfilDoPasse } from '@/pass/replies';
import { premiosDoDegrau } from '@/rules/pass/escada';
import { estadoDoCliente, estadoDoPasse } from '@/rules/pass/estado';
import { premiosDoNivel } from '@/rules/pass/estrada';
import type { Semana } from '@/rules/pass/missoes';
import { type ContagensDoPasse, SEMANA_CHEIA_SESSOES } from '@/rules/pass/pontos';
import { checkinDay } from '../kit/dates';
import { refuse } from '../kit/route';
import type { Sql } from '../kit/sql';

const FOUNDERS = 100;

type Holder = { aberto: boolean; admin: boolean; perfil: PerfilDoPasse };

export async function holderOf(sql: Sql, userId: string) {
  const holder = await sql.one<Holder>`
    select passe_aberto as aberto, is_admin as admin,
      jsonb_build_object('nome', coalesce(full_name, ''), 'avatar', avatar_url) as perfil
    from profiles where id = ${userId}`;
  return holder ?? refuse('nao_encontrado', 404);
}

export async function openedLevels(sql: Sql, userId: string, papel: PapelDoPasse) {
  const rows = await sql<{ nivel: number }>`
    select nivel from passe_resgates where utilizador_id = ${userId} and papel = ${papel} order by nivel`;
  return rows.map(({ nivel }) => nivel);
}

async function countsOf(sql: Sql, id: string) {
  const counts = await sql.one<{ contagens: ContagensDoPasse; semana: Semana; ativo: boolean }>`
    with
      today as (select ${checkinDay(0)}::date as dia, date_trunc('week', private.lisbon_now()) as semana),
      feitas as (
        select id, cliente_id, date_trunc('week', starts_at) as semana from bookings
        where massagista_id = ${id} and status = 'completed' and payment_status in ('paid', 'released')),
      presencas as (select dia from checkins_diarios where massagista_id = ${id}),
      fundadores as (select id from profiles where verified_at is not null order by verified_at, id limit ${FOUNDERS})
    select
      jsonb_build_object(
        'sessoes', (select count(*) from feitas),
        'retornos', (select count(*) - count(distinct cliente_id) from feitas),
        'avaliacoes', (select count(*) from reviews where subject_id = p.id and author_role = 'cliente'),
        'checkinsSeguranca', (
          select count(*) from feitas f
          where (select count(distinct kind) from booking_checkins where booking_id = f.id and user_id = p.id) = 2),
        'checkinsDiarios', (select count(*) from presencas),
        'semanasCheias', (
          select count(*) from (select from feitas group by semana having count(*) >= ${SEMANA_CHEIA_SESSOES}) cheias),
        'perfilCompleto', p.avatar_url is not null and coalesce(p.headline <> '' and p.bio <> '', false)
          and exists (select from massagista_services where massagista_id = p.id)
          and exists (select from availability where massagista_id = p.id),
        'fundador', p.id in (select id from fundadores)
      ) as contagens,
      jsonb_build_object(
        'checkinHojeFeito', exists (select from presencas where dia >= today.dia),
        'sessoesEstaSemana', (select count(*) from feitas where semana = today.semana)
      ) as semana,
      today.semana in (select semana from feitas)
        or exists (select from presencas where dia >= date_trunc('week', today.dia::timestamp)) as ativo
    from profiles p, today where p.id = ${id}`;
  return counts ?? refuse('nao_encontrado', 404);
}

/** A therapist's level, tier, tools and commission, counted afresh. `ativo` is for this week. */
export async function therapistStanding(sql: Sql, id: string) {
  const { admin, ...holder } = await holderOf(sql, id);
  const { ativo, ...counts } = await countsOf(sql, id);
  const resgatados = await openedLevels(sql, id, 'massagista');
  return { ...holder, ativo, ...estadoDoPasse({ ...counts, resgatados, admin }) };
}

export async function clientSessions(sql: Sql, id: string) {
  const row = await sql.one<{ n: number }>`
    select count(*)::integer as n from bookings where cliente_id = ${id} and status = 'completed'`;
  return row?.n ?? 0;
}

export async function clientStanding(sql: Sql, id: string) {
  const { aberto, perfil } = await holderOf(sql, id);
  const resgatados = await openedLevels(sql, id, 'cliente');
  return { aberto, perfil, ...estadoDoCliente(await clientSessions(sql, id), resgatados) };
}

/** The ids of the frames and skins that someone has opened, in either role. */
export async function unlockedLooks(sql: Sql, userId: string): Promise<string[]> {
  const rewards = [
    ...(await openedLevels(sql, userId, 'massagista')).flatMap(premiosDoNivel),
    ...(await openedLevels(sql, userId, 'cliente')).flatMap(premiosDoDegrau),
  ];
  const looks = rewards.filter((reward) => reward.tipo === 'moldura' || reward.tipo === 'pele');
  return [...new Set(looks.map(({ id }) => id))];
}

/** Brings the profile's commission down to the rate that the pass has earned, and gives the rate in force. */
export async function settleCommission(
  sql: Sql,
  id: string,
  standing?: { aberto: boolean; comissaoBps: number },
) {
  const { aberto, comissaoBps } = standing ?? (await therapistStanding(sql, id));
  if (aberto) {
    await sql`update profiles set comissao_bps = ${comissaoBps} where id = ${id} and comissao_bps > ${comissaoBps}`;
  }
  const profile = await sql.one<{ comissao_bps: number }>`select comissao_bps from profiles where id = ${id}`;
  return profile?.comissao_bps ?? comissaoBps;
}
