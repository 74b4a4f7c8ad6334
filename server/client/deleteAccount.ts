import { agoraDeRelogioMs, sessaoTerminou } from '@/rules/time/relogio';
import { type Context, refuse } from '../kit/route';
import { identifier, type Sql } from '../kit/sql';
import { callOff } from '../money/callOff';
import { isMoving, payOut } from '../money/release';
import { type TherapistBooking, therapistBooking } from '../money/therapistBooking';

/** The tables whose rows go with their owner, and the column that names the owner. */
export const PERSONAL_ROWS = [
  ['massagista_photos', 'massagista_id'],
  ['certifications', 'massagista_id'],
  ['massagista_services', 'massagista_id'],
  ['availability', 'massagista_id'],
  ['massagista_lugares', 'massagista_id'],
  ['presencas', 'massagista_id'],
  ['favorites', 'cliente_id'],
  ['favorites', 'massagista_id'],
  ['cliente_saude', 'cliente_id'],
  ['alertas_zona', 'user_id'],
  ['zonas_guardadas', 'user_id'],
  ['flash_requests', 'cliente_id'],
  ['expenses', 'massagista_id'],
  ['checkins_diarios', 'massagista_id'],
  ['chegadas_ao_perfil', 'massagista_id'],
  ['lembretes', 'user_id'],
  ['pulso_sinos', 'user_id'],
  ['push_tokens', 'user_id'],
  ['given_answers', 'user_id'],
  ['beta_testers', 'user_id'],
  ['auth.users', 'id'],
] as const;

const PERSONAL_BUCKETS = ['avatars', 'gallery', 'certificates'];

/** Nobody is charged for it: the screen that deletes an account announces no fee and no penalty. */
async function closeBooking(sql: Sql, booking: TherapistBooking, leaver: string) {
  const clientLeaves = booking.cliente_id === leaver;
  const paid = booking.payment_status === 'paid';
  // A session that has begun is owed to its therapist, who is still there to confirm it.
  if (clientLeaves && paid && Date.parse(booking.starts_at) <= agoraDeRelogioMs()) return;
  if (isMoving(booking)) refuse('ocupado', 409);

  const earned = paid && booking.payable && sessaoTerminou(booking, Date.now());
  if (!earned) return callOff(sql, booking, clientLeaves ? 'cancelled' : 'declined');
  await payOut(sql, booking);
  // Also while its money waits for the bank, which must not hold the client.
  await sql.update('bookings', booking.id, { status: 'completed' });
}

async function closeBookings(sql: Sql, userId: string) {
  const open = await sql<{ id: string; massagista_id: string }>`
    select id, massagista_id from bookings
    where ${userId} in (cliente_id, massagista_id)
      and (status in ('pending', 'accepted') and payment_status = 'none' or payment_status = 'paid')
    order by starts_at for update`;
  for (const { id, massagista_id } of open) {
    await closeBooking(sql, await therapistBooking(sql, massagista_id, id), userId);
  }
}

/** Erases the person. The profile stays, emptied, because invoicing law keeps their past bookings. */
export async function deleteAccount({ sql, files }: Pick<Context, 'sql' | 'files'>, id: string) {
  await closeBookings(sql, id);
  for (const [table, owner] of PERSONAL_ROWS) {
    await sql.query(`delete from ${identifier(table)} where ${identifier(owner)} = $1`, [id]);
  }
  await sql`
    update profiles set
      deleted_at = now(), full_name = 'Conta eliminada', name_confirmed_at = null, avatar_url = null,
      gender = null, declared_gender = null, slug = null, headline = null, bio = null, experience = null,
      zone = null, space_address = null, kyc_session_id = null, moldura = null, pele = null, cargo = null,
      discoverable = false, sentinel_on = false, is_admin = false
    where id = ${id}`;
  // A booking may have been made meanwhile. From here on the database takes no more.
  await closeBookings(sql, id);

  await sql`delete from booking_anamnese using bookings b where b.id = booking_id and b.cliente_id = ${id}`;
  await sql`delete from booking_addresses using bookings b where b.id = booking_id and b.cliente_id = ${id}`;
  await sql`update bookings set note = null where cliente_id = ${id}`;
  await sql`delete from messages m where sender_id = ${id} and not private.is_evidence(m)`;
  // Withdrawing the consent erases the last position shared during a flash session.
  await sql`
    update bookings set live_location_consent = false
    where ${id} in (cliente_id, massagista_id) and live_location_consent`;
  await sql`update booking_checkins set lat = null, lng = null, accuracy = null where user_id = ${id}`;
  for (const bucket of PERSONAL_BUCKETS) await files.removeFolder(bucket, id);
}
