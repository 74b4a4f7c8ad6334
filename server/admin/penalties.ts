import { z } from 'zod';
import type {
  AdminPenalizacaoItem,
  AdminPenalizacoesPostRequest,
  AdminPenalizacoesReply,
} from '@/admin/penalties/replies';
import { inicioDe } from '@/rules/bookings/inicio';
import type { Booking } from '@/rules/records/booking';
import { get, post, refuse } from '../kit/route';

const PATH = '/api/app/admin/penalizacoes';

const Request = z.toZod<AdminPenalizacoesPostRequest>()(
  z.object({ id: z.uuid(), resolution: z.enum(['waived', 'upheld']) }),
);

export const penaltyRoutes = [
  get(PATH, { auth: 'admin' }, async ({ sql }): Promise<AdminPenalizacoesReply> => {
    const rows = await sql<Omit<AdminPenalizacaoItem, 'booking'> & { booking: Booking }>`
      select l.id, p.full_name as nome, p.id as "massagistaId", l.amount_cents as "amountCents",
        l.contested_at as "contestedAt", l.contest_reason as "contestReason",
        to_jsonb(b) as booking,
        case when b.kind <> 'flash' then
          (extract(epoch from (b.starts_at at time zone 'UTC') - (l.created_at at time zone 'Europe/Lisbon')) / 60)::integer
        end as "antecedenciaMin",
        to_jsonb(others) as historial
      from massagista_ledger l
      join profiles p on p.id = l.massagista_id
      join bookings b on b.id = l.booking_id,
      lateral (
        select count(*) as outras,
          count(*) filter (where resolution = 'waived') as anuladas,
          count(*) filter (where resolution = 'upheld') as mantidas,
          count(*) filter (where resolution is null and contested_at is not null) as "emAnalise",
          count(*) filter (where resolution is null and contested_at is null) as "porContestar"
        from massagista_ledger where massagista_id = l.massagista_id and reason = l.reason and id <> l.id
      ) others
      where l.contested_at is not null and l.resolution is null
      order by l.contested_at`;

    return {
      items: rows.map(({ booking, ...item }) => ({
        ...item,
        booking: {
          service: booking.service,
          priceEur: booking.price_eur,
          startsAt: inicioDe(booking, Date.now()).hora,
        },
      })),
    };
  }),

  post(PATH, { auth: 'admin', body: Request }, async ({ sql, user, body: { id, resolution } }) => {
    const penalty = await sql.one<{ resolution: string | null }>`
      select resolution from massagista_ledger where id = ${id} and contested_at is not null for update`;
    if (!penalty) refuse('nao_encontrado', 404);
    if (penalty.resolution) refuse('ja_decidido', 409, penalty);

    await sql.update('massagista_ledger', id, { resolution, resolved_by: user.id, resolved_at: new Date() });
    // There is no push service here.
    return { avisada: false };
  }),
];
