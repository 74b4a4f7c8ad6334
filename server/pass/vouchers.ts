import { randomInt } from 'node:crypto';
import type { Sql } from '../kit/sql';

/** A hosted server may hold vouchers back; here they are always issued. No screen redeems one. */
export const VOUCHERS_ACTIVE = true;

// Without 0, O, 1 and I: the code is passed on by hand.
const ALPHABET = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';
const CODE_LENGTH = 8;

/** Puts a voucher, good for a year, in a therapist's wallet and gives its code. */
export async function issueVoucher(sql: Sql, therapistId: string, cents: number, source: string) {
  const code = Array.from({ length: CODE_LENGTH }, () => ALPHABET[randomInt(ALPHABET.length)]).join('');
  await sql`
    insert into milestone_credits (massagista_id, amount_cents, source, code, expires_at)
    values (${therapistId}, ${cents}, ${source}, ${code}, now() + interval '1 year')`;
  return code;
}
