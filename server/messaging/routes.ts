import { z } from 'zod';
import {
  type BookingCheckinRequest,
  MENSAGEM_MAX,
  type MessageSendRequest,
  type ReportSubmittedRequest,
} from '@/messaging/records';
import { podeEscrever } from '@/rules/bookings/portao';
import { motivoLegivel } from '@/rules/contacts/detetarContactos';
import type { Booking } from '@/rules/records/booking';
import { ymdDaSessao } from '@/rules/time/relogio';
import { lisbonDay } from '../kit/dates';
import { findContacts } from '../kit/findContacts';
import { inTurn } from '../kit/inTurn';
import { post, refuse } from '../kit/route';
import type { Sql } from '../kit/sql';

/** The same for a closed conversation and for a block, which must not be given away. */
const NOT_SENT = 'mensagens.erroMensagem';

const MESSAGES_AN_HOUR = 200;

const bookingId = z.uuid();

const Send = z.toZod<MessageSendRequest>()(
  z.object({ bookingId, body: z.string().trim().min(1).max(MENSAGEM_MAX) }),
);

const SafetyReport = z.toZod<ReportSubmittedRequest>()(
  z.object({ bookingId, reason: z.literal('seguranca') }),
);

const Checkin = z.toZod<BookingCheckinRequest>()(
  z.object({
    bookingId,
    kind: z.enum(['in', 'out']),
    lat: z.number().min(-90).max(90),
    lng: z.number().min(-180).max(180),
    accuracy: z.number().nonnegative().nullable(),
  }),
);

async function partyBooking(sql: Sql, userId: string, id: string) {
  const booking = await sql.one<Booking & { blocked: boolean }>`
    select *, private.blocked(cliente_id, massagista_id) as blocked
    from bookings where id = ${id} and ${userId} in (cliente_id, massagista_id)`;
  return booking ?? refuse('nao_encontrada', 404);
}

export const routes = [
  post(
    '/api/app/message/send',
    { auth: 'user', body: Send, codeField: 'motivo', invalid: NOT_SENT },
    async ({ sql, user, body }) => {
      const booking = await partyBooking(sql, user.id, body.bookingId);
      if (booking.blocked || !podeEscrever(booking.status, booking.payment_status)) refuse(NOT_SENT, 409);
      const motivo = motivoLegivel(findContacts(body.body));
      if (motivo) refuse(`mensagens.${motivo}`);

      await inTurn(sql, user.id);
      const recent = await sql`
        select from messages where sender_id = ${user.id} and created_at > now() - interval '1 hour'`;
      if (recent.length >= MESSAGES_AN_HOUR) refuse('comunidade.erros.demasiadoDepressa', 429);
      await sql.insert('messages', { booking_id: booking.id, sender_id: user.id, body: body.body });
    },
  ),

  post('/api/app/report/submitted', { auth: 'user', body: SafetyReport }, async ({ sql, user, body }) => {
    const booking = await partyBooking(sql, user.id, body.bookingId);
    const reports = await sql<{ id: string; alerted_at: string | null }>`
      select id, alerted_at from reports
      where booking_id = ${booking.id} and reporter_id = ${user.id} and reason = ${body.reason} and status = 'open'
      order by created_at desc for update`;
    const [latest] = reports;
    if (!latest) refuse('sem_denuncia', 409);
    if (reports.some(({ alerted_at }) => alerted_at)) return;
    await sql`update reports set alerted_at = now() where id = ${latest.id}`;
    // The terminal stands in for paging the team.
    console.info(`[backend] Safety report ${latest.id} waits at /admin/denuncias`);
  }),

  post('/api/app/booking/checkin', { auth: 'user', body: Checkin }, async ({ sql, user, body }) => {
    const booking = await partyBooking(sql, user.id, body.bookingId);
    if (!podeEscrever(booking.status, booking.payment_status)) refuse('estado', 409);
    // The app goes by the phone's date, which may be a day ahead of Lisbon's.
    if (ymdDaSessao(booking.starts_at) > lisbonDay(1)) refuse('cedo', 409);
    const arrived = await sql.one`
      select from booking_checkins where booking_id = ${booking.id} and user_id = ${user.id} and kind = 'in'`;
    if (body.kind === 'out' && !arrived) refuse('sem_checkin', 409);
    await sql`
      insert into booking_checkins (booking_id, user_id, kind, lat, lng, accuracy)
      values (${booking.id}, ${user.id}, ${body.kind}, ${body.lat}, ${body.lng}, ${body.accuracy})
      on conflict do nothing`;
  }),
];
