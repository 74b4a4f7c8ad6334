import type { Row, Sql } from '../kit/sql';

export type Person = { id: string; email: string };

/** An account as sign-up leaves it, with the given columns of `profiles` set. */
export async function createAccount(sql: Sql, { id, email }: Person, profile: Row = {}) {
  const createdAt = profile.created_at ?? new Date().toISOString();
  await sql.insert('auth.users', {
    id,
    email,
    created_at: createdAt,
    email_confirmed_at: createdAt,
    raw_app_meta_data: { provider: 'email', providers: ['email'] },
    raw_user_meta_data: { sub: id, email, email_verified: true },
  });
  await sql.insert('auth.identities', {
    id,
    user_id: id,
    provider: 'email',
    provider_id: id,
    identity_data: { sub: id, email, email_verified: true },
  });
  await sql.update('profiles', id, { ...profile, created_at: createdAt });
}
