import { CLIENT_CANCEL_FEE_RATE } from '@/rules/money/cancellation';
import type { Context } from '../kit/route';
import { identifier, type Sql } from '../kit/sql';

/** The tables whose rows go with their owner, and the column that names the owner. */
const PERSONAL_ROWS = [
  ['massagista_photos', 'massagista_id'],
  ['certifications', 'massagista_id'],
  ['massagista_services', 'massagista_id'],
  ['availability', 'massagista_id'],
  ['massagista_lugares', 'massagista_id'],
  ['favorites', 'cliente_id'],
  ['favorites', 'massagista_id'],
  ['cliente_saude', 'cliente_id'],
  ['alertas_zona', 'user_id'],
  ['flash_requests', 'cliente_id'],
  ['expenses', 'massagista_id'],
  ['checkins_diarios', 'massagista_id'],
  ['lembretes', 'user_id'],
  ['push_tokens', 'user_id'],
  ['beta_testers', 'user_id'],
  ['auth.users', 'id'],
] as const;

const PERSONAL_BUCKETS = ['avatars', 'gallery', 'certificates'];

/** Nobody is left waiting for a session that will not happen. A client who leaves pays the usual fee. */
async function cancelOpenBookings(sql: Sql, id: string) {
  await sql`
    update bookings b set
      payment_status = 'refunded',
      refunded_at = now(),
      refund_amount_cents = round(
        greatest(0, 100 * (price_eur + travel_fee_eur)
          - coalesce((select amount_cents from milestone_credits where id = b.credit_id), 0))
        * case when cliente_id = ${id} then 1 - ${CLIENT_CANCEL_FEE_RATE}::numeric else 1 end)
    where ${id} in (cliente_id, massagista_id) and payment_status = 'paid' and starts_at > private.lisbon_now()`;
  await sql`
    update bookings set status = 'cancelled'
    where ${id} in (cliente_id, massagista_id) and status in ('pending', 'accepted')
      and payment_status in ('none', 'refunded')`;
}

/** Erases the person. The profile stays, emptied, because invoicing law keeps their past bookings. */
export async function deleteAccount({ sql, files }: Pick<Context, 'sql' | 'files'>, id: string) {
  await cancelOpenBookings(sql, id);
  await sql`delete from booking_anamnese using bookings b where b.id = booking_id and b.cliente_id = ${id}`;
  await sql`delete from booking_addresses using bookings b where b.id = booking_id and b.cliente_id = ${id}`;
  await sql`update bookings set note = null where cliente_id = ${id}`;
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
