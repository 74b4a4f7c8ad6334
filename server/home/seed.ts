import { checkinDay, daysAgo } from '../kit/dates';
import { ACCOUNTS, seedId } from '../kit/people';
import type { Seed } from '../kit/seed';

const { massagista, admin } = ACCOUNTS;

/** One check-in on each of the `days` days before today. */
const streak = (massagista_id: string, days: number) =>
  Array.from({ length: days }, (_, day) => ({ massagista_id, dia: checkinDay(-1 - day) }));

const voucher = (source: string, amount_cents: number, code: string, status: string, age: number) => ({
  massagista_id: massagista.id,
  source,
  amount_cents,
  code,
  status,
  issued_at: daysAgo(age),
  expires_at: daysAgo(age - 365),
});

/** massagista@ wins a prize with today's check-in, and admin@ is on the way to one. */
export const seed: Seed = {
  order: 60,
  async run({ sql }) {
    await sql.insertAll('checkins_diarios', [...streak(massagista.id, 29), ...streak(admin.id, 12)]);
    await sql.insert('premios_checkin', {
      massagista_id: massagista.id,
      ate_dia: checkinDay(-60),
      usado_booking_id: seedId('booking:concluida'),
    });
    await sql.insertAll('milestone_credits', [
      voucher('milestone_50', 3000, 'K7MPX4RT', 'available', 20),
      voucher('referral', 1000, 'W3HDN8QA', 'redeemed', 140),
    ]);
  },
};
