import { z } from 'zod';
import {
  type AdminCreditosPostRequest,
  type AdminCreditosReply,
  type CreditoRecente,
  FONTES_DE_MARCO,
} from '@/admin/credits/replies';
import { toCents } from '@/rules/money/numero';
import { MILESTONES } from '@/rules/pass/milestones';
import { get, post, refuse } from '../kit/route';
import { issueVoucher, VOUCHERS_ACTIVE } from '../pass/vouchers';

const PATH = '/api/app/admin/creditos';
const RECENT = 20;

const Request = z.toZod<AdminCreditosPostRequest>()(
  z.object({ massagistaId: z.uuid(), source: z.enum(FONTES_DE_MARCO) }),
);

export const creditRoutes = [
  get(PATH, { auth: 'admin' }, async ({ sql }): Promise<AdminCreditosReply> => {
    const states = await sql<{ status: string; n: number }>`
      select private.voucher_status(v) as status, count(*)::integer as n from milestone_credits v group by 1 order by 1`;
    return {
      enabled: VOUCHERS_ACTIVE,
      recent: await sql<CreditoRecente>`
        select code, amount_cents, source, private.voucher_status(v) as status from milestone_credits v order by issued_at desc limit ${RECENT}`,
      historico: {
        total: states.reduce((total, { n }) => total + n, 0),
        porEstado: Object.fromEntries(states.map(({ status, n }) => [status, n])),
      },
    };
  }),

  post(PATH, { auth: 'admin', body: Request }, async ({ sql, body: { massagistaId, source } }) => {
    const milestone = MILESTONES.find(({ count }) => source === `milestone_${count}`);
    if (!VOUCHERS_ACTIVE || !milestone?.creditoF2) refuse('desligado', 409);

    // The lock makes two requests at once count one after the other.
    await sql`select from profiles where id = ${massagistaId} for no key update`;
    // The sessions of her public count, which itself is hidden while she is paused.
    const eligible = await sql.one`
      select from bookings
      where massagista_id = ${massagistaId} and status = 'completed' and payment_status = 'released' and credit_id is null
      having count(*) >= ${milestone.count}`;
    if (!eligible) refuse('nao_elegivel', 409);
    const issued = await sql.one`
      select from milestone_credits where massagista_id = ${massagistaId} and source = ${source} and status <> 'revoked'`;
    if (issued) refuse('ja_emitido', 409);

    return { code: await issueVoucher(sql, massagistaId, toCents(milestone.creditoF2), source) };
  }),
];
