import { settleCancellation } from '../booking/cancelBooking';
import { clientBooking } from '../booking/clientBooking';
import type { Context } from '../kit/route';
import { identifier, type Sql } from '../kit/sql';
import { declineAndRefund } from '../money/answer';
import { therapistBooking } from '../money/therapistBooking';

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
  ['beta_testers', 'user_id'],
  ['auth.users', 'id'],
] as const;

const PERSONAL_BUCKETS = ['avatars', 'gallery', 'certificates'];

/** Nobody is left waiting for a session that will not happen. A client who leaves pays the usual fee. */
async function cancelOpenBookings(sql: Sql, userId: string) {
  const open = await sql<{ id: string; cliente_id: string }>`
    select id, cliente_id from bookings
    where ${userId} in (cliente_id, massagista_id) and status in ('pending', 'accepted') and money_lock is null
      and (payment_status = 'none' or (payment_status = 'paid' and starts_at > private.lisbon_now()))`;
  for (const { id, cliente_id } of open) {
    if (cliente_id === userId) await settleCancellation(sql, await clientBooking(sql, userId, id));
    else await declineAndRefund(sql, await therapistBooking(sql, userId, id));
  }
}

/** Erases the person. The profile stays, emptied, because invoicing law keeps their past bookings. */
export async function deleteAccount({ sql, files }: Pick<Context, 'sql' | 'files'>, id: string) {
  await cancelOpenBookings(sql, id);
  await sql`delete from booking_anamnese using bookings b where b.id = booking_id and b.cliente_id = ${id}`;
  await sql`delete from booking_addresses using bookings b where b.id = booking_id and b.cliente_id = ${id}`;
  await sql`update bookings set note = null where cliente_id = ${id}`;
  // Leaving must not destroy the evidence of a report that still waits for its review.
  await sql`
    delete from messages m where sender_id = ${id} and not exists (
      select from reports where booking_id = m.booking_id and reported_id = ${id} and status = 'open')`;
  // Withdrawing the consent erases the last position shared during a flash session.
  await sql`update bookings set live_location_consent = false where massagista_id = ${id} and live_location_consent`;
  await sql`update booking_checkins set lat = null, lng = null, accuracy = null where user_id = ${id}`;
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
  for (const bucket of PERSONAL_BUCKETS) await files.removeFolder(bucket, id);
}
