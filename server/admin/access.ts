import { endpoint, hiddenRows } from '../kit/access';
import { sessionAt } from '../kit/dates';
import { createBookings } from '../marketplace/createBookings';

const READS = [
  'counts',
  'visitas',
  'certificados',
  'creditos',
  'denuncias',
  'feedback',
  'penalizacoes',
  'utilizadores',
];

export const access = [
  hiddenRows('visitas'),
  hiddenRows('toques_do_registo'),
  ...READS.map((name) => endpoint(`GET /api/app/admin/${name}`, 'admins')),
  endpoint('POST /api/app/admin/certificados', 'admins', async ({ therapist }, sql) => {
    const certificate = { massagista_id: therapist.id, type: 'formacao' };
    return { id: (await sql.insert('certifications', certificate)).id, decision: 'duplicate' };
  }),
  endpoint('POST /api/app/admin/creditos', 'admins', async ({ client, therapist }, sql) => {
    const session = { state: 'concluida', cliente_id: client.id, massagista_id: therapist.id } as const;
    const starts = Array.from({ length: 50 }, (_, day) => sessionAt(-1 - day, '10:00'));
    await createBookings(
      sql,
      starts.map((starts_at) => ({ ...session, starts_at })),
    );
    return { massagistaId: therapist.id, source: 'milestone_50' };
  }),
  endpoint('POST /api/app/admin/denuncias', 'admins', ({ booking }) => ({
    action: 'refund',
    bookingId: booking.id,
  })),
  endpoint('POST /api/app/admin/feedback', 'admins', async ({ client }, sql) => {
    const report = { user_id: client.id, kind: 'bug', message: 'Não abre' };
    return { id: (await sql.insert('feedback', report)).id, status: 'visto' };
  }),
  endpoint('POST /api/app/admin/penalizacoes', 'admins', async ({ therapist, booking }, sql) => {
    const penalty = await sql.insert('massagista_ledger', {
      massagista_id: therapist.id,
      booking_id: booking.id,
      reason: 'penalizacao_recusa',
      amount_cents: -60,
      contested_at: new Date(),
    });
    return { id: penalty.id, resolution: 'waived' };
  }),
  endpoint('POST /api/app/admin/utilizadores', 'admins', async ({ client, booking }, sql) => {
    await sql.update('bookings', booking.id, { status: 'cancelled', payment_status: 'refunded' });
    return { id: client.id, action: 'makeMassagista' };
  }),
];
