import { z } from 'zod';
import type {
  PasseClienteReply,
  PasseClientesReply,
  PassePostRequest,
  PasseReply,
  PasseSeloReply,
  PasseSessaoZeroRequest,
} from '@/pass/replies';
import { type AvaliacaoDoCliente, clientTrust } from '@/rules/client/clientTrust';
import { patamarDoCliente } from '@/rules/pass/escada';
import { type Caller, get, post, refuse } from '../kit/route';
import type { Sql } from '../kit/sql';
import { arrivalsOf } from './arrivals';
import { openLevel } from './openLevel';
import { clientSessions, clientStanding, holderOf, settleCommission, therapistStanding } from './standing';
import { VOUCHERS_ACTIVE } from './vouchers';
import { sessionsForZero, spendZeroReward, zeroRewards } from './zeroSessions';

const PASSE = '/api/app/passe';
const SIGNED_IN = { auth: 'user', codeField: 'erro' } as const;

const nivel = z.int32().positive();
const papel = z.literal('cliente').optional();
const ids = z
  .string()
  .transform((list) => list.split(','))
  .pipe(z.array(z.uuid()));

const therapistId = (user: Caller) => (user.role === 'massagista' ? user.id : refuse('papel', 403));

async function therapistPass(sql: Sql, id: string): Promise<PasseReply> {
  const { ativo, ...standing } = await therapistStanding(sql, id);
  // Nothing runs on a schedule here, so a newly earned rate reaches the profile when the pass is read.
  const comissaoBps = await settleCommission(sql, id, standing);
  return {
    ...standing,
    comissaoBps,
    valesAtivos: VOUCHERS_ACTIVE,
    sessoesZero: await zeroRewards(sql, id),
    sessoesParaZero: await sessionsForZero(sql, id, comissaoBps),
  };
}

async function clientPass(sql: Sql, id: string): Promise<PasseClienteReply> {
  const { earned, count, pct, distinctMassagistas } = clientTrust(
    await sql<AvaliacaoDoCliente>`
      select recommend, author_id from reviews where subject_id = ${id} and author_role = 'massagista'`,
  );
  return { ...(await clientStanding(sql, id)), confianca: { earned, count, pct, distinctMassagistas } };
}

export const routes = [
  get(
    PASSE,
    { ...SIGNED_IN, query: z.object({ so: z.literal('aberto').optional(), papel }) },
    async ({ sql, user, query }) => {
      if (query.so) return { aberto: (await holderOf(sql, user.id)).aberto };
      return query.papel ? clientPass(sql, user.id) : therapistPass(sql, therapistId(user));
    },
  ),

  post(
    PASSE,
    { ...SIGNED_IN, body: z.toZod<PassePostRequest>()(z.object({ nivel, papel })) },
    ({ sql, user, body }) => openLevel(sql, body.papel ? user.id : therapistId(user), body),
  ),

  post(
    `${PASSE}/sessao-zero`,
    { ...SIGNED_IN, body: z.toZod<PasseSessaoZeroRequest>()(z.object({ nivel, bookingId: z.uuid() })) },
    ({ sql, user, body }) => spendZeroReward(sql, therapistId(user), body),
  ),

  get(`${PASSE}/chegadas`, SIGNED_IN, async ({ sql, user }) => ({ chegadas: await arrivalsOf(sql, user) })),

  // A therapist learns the tier of their own clients only, and never the count behind it.
  get(`${PASSE}/clientes`, { ...SIGNED_IN, query: z.object({ ids }) }, async ({ sql, user, query }) => {
    const clients = await sql<{ id: string }>`
      select id from profiles p
      where id = any(${query.ids}::uuid[]) and passe_aberto
        and exists (select from bookings where cliente_id = p.id and massagista_id = ${user.id})`;
    const tiers: PasseClientesReply = {};
    for (const { id } of clients) tiers[id] = patamarDoCliente(await clientSessions(sql, id));
    return tiers;
  }),

  get(
    `${PASSE}/selo`,
    { auth: 'public', codeField: 'erro', query: z.object({ id: z.uuid() }) },
    async ({ sql, query }): Promise<PasseSeloReply> => {
      const shown = await sql.one`
      select id from profiles where id = ${query.id} and passe_aberto and deleted_at is null and e_massagista_verificado(id)`;
      // Every profile page asks, so having no seal is an ordinary answer.
      if (!shown) return { nivel: 0, patamar: 'nenhum', ativo: false };
      const standing = await therapistStanding(sql, query.id);
      return { nivel: standing.nivel, patamar: standing.patamar, ativo: standing.ativo };
    },
  ),
];
