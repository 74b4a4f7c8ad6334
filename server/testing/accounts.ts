import { randomUUID } from 'node:crypto';
import { createClient, type Session, type SupabaseClient } from '@supabase/supabase-js';
import { createAccount, type Person } from '../accounts/createAccount';
import type { Email } from '../embedded/inbox';
import { PUBLISHABLE_KEY } from '../embedded/secrets';
import { person } from '../kit/people';
import type { Row } from '../kit/sql';
import { createTherapist, type TherapistPlan, weeklyHours } from '../marketplace/createTherapist';
import { backendUrl, sql } from './backend';

// biome-ignore lint/suspicious/noExplicitAny: tests assert on replies of every shape
export type ApiReply = { status: number; body: any };

export type Visitor = {
  supabase: SupabaseClient;
  /** Calls the web API: a POST when there is a body, otherwise a GET. `key` tells a repeated write from a new one. */
  api(path: string, body?: unknown, method?: string, key?: string): Promise<ApiReply>;
};

export type TestUser = Visitor & Person & { session: Session };

const SIGN_IN_ATTEMPTS = 8;

/** Someone who has not signed in. */
export function visitor(): Visitor {
  const url = backendUrl();
  const supabase = createClient(url, PUBLISHABLE_KEY, {
    auth: { persistSession: false, autoRefreshToken: false },
  });
  return {
    supabase,
    async api(path, body, method = body === undefined ? 'GET' : 'POST', key) {
      const { session } = (await supabase.auth.getSession()).data;
      const response = await fetch(url + path, {
        method,
        body: JSON.stringify(body),
        headers: {
          'content-type': 'application/json',
          ...(key && { 'idempotency-key': key }),
          ...(session && { authorization: `Bearer ${session.access_token}` }),
        },
      });
      return { status: response.status, body: await response.json().catch(() => null) };
    },
  };
}

/** The code in the newest e-mail to that address. */
export async function latestCode(email: string) {
  const response = await fetch(`${backendUrl()}/dev/inbox?to=${encodeURIComponent(email)}`);
  const [latest]: Email[] = await response.json();
  if (!latest?.code) throw new Error(`No code has been sent to ${email}.`);
  return latest.code;
}

/** Signs in as the app does, with a real e-mail code. An unknown address gets a new account. */
export async function signIn(email: string): Promise<TestUser> {
  const someone = visitor();
  const { auth } = someone.supabase;
  // Another test that signs in to the same account at this moment voids our code.
  for (let attempt = 1; ; attempt++) {
    const sent = await auth.signInWithOtp({ email });
    const { data, error } = await auth.verifyOtp({ email, token: await latestCode(email), type: 'email' });
    if (data.session) return { ...someone, id: data.session.user.id, email, session: data.session };
    if (attempt === SIGN_IN_ATTEMPTS) throw sent.error ?? error;
    await new Promise((resolve) => setTimeout(resolve, Math.random() * 100 * attempt));
  }
}

const newPerson = () => person(`teste-${randomUUID()}`);

export const newEmail = () => newPerson().email;

/** A signed-in account with only the given columns of `profiles` set: without any, it has no role. */
export async function newUser(profile: Row = {}) {
  const someone = newPerson();
  await createAccount(sql, someone, profile);
  return signIn(someone.email);
}

export const newClient = (profile: Row = {}) =>
  newUser({ role: 'cliente', full_name: 'Clara Teixeira', declared_gender: 'feminino', ...profile });

/**
 * In the search, bookable and payable: every day from 08:00 to 22:00, relaxamento for 60 minutes at
 * 60 € or 90 at 85 €, and a travel fee of 10 €. Her town has no seeded therapist.
 */
export async function newTherapist({ profile, ...plan }: Partial<TherapistPlan> = {}) {
  const someone = newPerson();
  await createTherapist(sql, someone, {
    profile: {
      full_name: 'Marta Simões',
      gender: 'feminino',
      travel_fee_eur: 10,
      space_address: 'Rua do Forno 3, Tomar',
      ...profile,
    },
    services: [
      { service: 'relaxamento', duration_min: 60, price_eur: 60 },
      { service: 'relaxamento', duration_min: 90, price_eur: 85 },
    ],
    hours: weeklyHours([0, 1, 2, 3, 4, 5, 6], '08:00', '22:00'),
    places: [{ nome: 'Tomar', lat: 39.602, lng: -8.409 }],
    certificates: [{ type: 'dgert' }],
    ...plan,
  });
  return signIn(someone.email);
}

export const newAdmin = () => newUser({ role: 'massagista', full_name: 'Adriana Matos', is_admin: true });
