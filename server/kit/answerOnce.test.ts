import { randomUUID } from 'node:crypto';
import { newClient, newTherapist, type TestUser, type Visitor, visitor } from '../testing/accounts';
import { sql } from '../testing/backend';
import { newBooking } from '../testing/bookings';

let client: TestUser;
let therapist: TestUser;
let bookingId: string;
let key: string;
beforeEach(async () => {
  [client, therapist] = await Promise.all([newClient(), newTherapist()]);
  bookingId = (await newBooking(client, therapist, 'paga')).id;
  key = randomUUID();
});

const write = (someone: Visitor, body: string, withKey = key) =>
  someone.api('/api/app/message/send', { bookingId, body }, 'POST', withKey);
const messages = async () =>
  (await sql<{ body: string }>`select body from messages where booking_id = ${bookingId}`).map(
    ({ body }) => body,
  );

test('a repetition adds nothing, even beside the first, and a new key says the same again', async () => {
  const replies = await Promise.all([write(client, 'ok'), write(client, 'ok'), write(client, 'ok')]);
  expect(replies).toEqual(Array(3).fill({ status: 200, body: { ok: true } }));
  expect(await messages()).toEqual(['ok']);
  await write(client, 'ok', randomUUID());
  expect(await messages()).toEqual(['ok', 'ok']);
});

test('a key answers only the person and the request that it came with', async () => {
  await write(client, 'Olá');
  await write(client, 'Olá, às três');
  await write(therapist, 'Olá');
  expect((await write(visitor(), 'Olá')).status).toBe(401);
  expect((await write(await newClient(), 'Olá')).status).toBe(404);
  expect((await messages()).sort()).toEqual(['Olá', 'Olá', 'Olá, às três']);
});

test('a refusal is not kept, unless it left something behind', async () => {
  await sql.update('bookings', bookingId, { status: 'cancelled' });
  expect((await write(client, 'Olá')).status).toBe(409);
  await sql.update('bookings', bookingId, { status: 'accepted' });
  expect((await write(client, 'Olá')).status).toBe(200);

  const guess = () => therapist.api('/api/app/proposta', { acao: 'procurar', codigo: '0000' }, 'POST', key);
  expect([await guess(), await guess()]).toEqual(
    Array(2).fill({ status: 404, body: { ok: false, error: 'codigo' } }),
  );
  expect(await sql`select from codigos_falhados where massagista_id = ${therapist.id}`).toHaveLength(1);
});

test('a visitor reports once, and an answer is kept for a day or until its account goes', async () => {
  const message = `Não abre ${key}`;
  const report = () => visitor().api('/api/feedback', { kind: 'bug', message }, 'POST', key);
  expect([(await report()).status, (await report()).status]).toEqual([200, 200]);
  expect(await sql`select from feedback where message = ${message}`).toHaveLength(1);

  await write(client, 'Olá');
  await write(therapist, 'Olá');
  const kept = () => sql`select from given_answers where user_id in (${client.id}, ${therapist.id})`;
  expect(await kept()).toHaveLength(2);
  await sql`update given_answers set created_at = now() - interval '25 hours' where user_id = ${therapist.id}`;
  await sql`select private.erase_expired()`;
  expect(await kept()).toHaveLength(1);
  expect((await client.api('/api/app/conta', { acao: 'eliminar' }, 'POST', key)).status).toBe(200);
  expect(await kept()).toEqual([]);
});
