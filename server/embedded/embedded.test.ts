import { randomUUID } from 'node:crypto';
import { newClient, visitor } from '../testing/accounts';
import { backendUrl, sql } from '../testing/backend';
import { PUBLISHABLE_KEY } from './secrets';

test('overlapping requests never borrow one another’s rights or transaction', async () => {
  const users = await Promise.all(Array.from({ length: 4 }, () => newClient()));
  const message = randomUUID();

  await Promise.all(
    users.flatMap(({ id, api, supabase }) =>
      Array.from({ length: 15 }, async () => {
        const [read, written, refused] = await Promise.all([
          supabase.from('profiles').select('id'),
          api('/api/feedback', { kind: 'bug', message }),
          supabase.from('profiles').update({ is_admin: true }).eq('id', id),
        ]);
        expect([read.data, written.status, refused.error?.code]).toEqual([[{ id }], 200, '42501']);
      }),
    ),
  );
  expect(await sql`delete from feedback where message = ${message} returning id`).toHaveLength(60);
});

test('nobody takes an address with a password, without reading its mail', async () => {
  const credentials = { email: `${randomUUID()}@example.com`, password: randomUUID() };
  const { auth } = visitor().supabase;
  expect((await auth.signUp(credentials)).error?.code).toBe('signup_disabled');
  expect((await auth.signInWithPassword(credentials)).data.session).toBeNull();
});

test('a second code too soon is refused with the seconds to wait', async () => {
  const email = `${randomUUID()}@example.com`;
  const { auth } = visitor().supabase;
  expect((await auth.signInWithOtp({ email })).error).toBeNull();
  expect((await auth.signInWithOtp({ email })).error?.message).toMatch(/after \d+ seconds/);
});

test('a private file opens by its signed address, and one too large is refused for its size', async () => {
  const { id, supabase } = await newClient();
  const files = supabase.storage.from('certificates');
  const pdf = { contentType: 'application/pdf' };

  await files.upload(`${id}/a.pdf`, Buffer.from('diploma'), pdf);
  const { data } = await files.createSignedUrl(`${id}/a.pdf`, 60);
  expect(await (await fetch(data?.signedUrl ?? '')).text()).toBe('diploma');

  const tooLarge = await files.upload(`${id}/b.pdf`, Buffer.alloc(10 * 1024 * 1024 + 1), pdf);
  expect(tooLarge.error?.message).toMatch(/size|exceeded/i);
});

test('a broadcast reaches a subscriber, whether sent by a client or over HTTP', async () => {
  const topic = `pulso:${randomUUID()}`;
  const [listener, speaker] = [visitor().supabase, visitor().supabase];
  const heard: unknown[] = [];
  const heardBoth = Promise.withResolvers<void>();

  const listening = listener.channel(topic).on('broadcast', { event: 'mensagem' }, ({ payload }) => {
    if (heard.push(payload.by) === 2) heardBoth.resolve();
  });
  const speaking = speaker.channel(topic, { config: { broadcast: { ack: true } } });
  await Promise.all(
    [listening, speaking].map((channel) => new Promise((joined) => channel.subscribe(joined))),
  );

  const post = (apikey: string, by: string) =>
    fetch(`${backendUrl()}/realtime/v1/api/broadcast`, {
      method: 'POST',
      headers: { apikey },
      body: JSON.stringify({ messages: [{ topic, event: 'mensagem', payload: { by } }] }),
    });
  await post('wrong', 'intruder');
  await post(PUBLISHABLE_KEY, 'http');
  await speaking.send({ type: 'broadcast', event: 'mensagem', payload: { by: 'client' } });

  await heardBoth.promise;
  // The client's disconnect starts a ten-second timer that it never clears.
  jest.useFakeTimers({ advanceTimers: true });
  await Promise.all([listener.removeAllChannels(), speaker.removeAllChannels()]);
  jest.useRealTimers();
  expect(heard).toEqual(['http', 'client']);
});

test('other sites get no CORS, and SQL needs the secret', async () => {
  const allowedFor = async (origin: string) =>
    (await fetch(`${backendUrl()}/health`, { headers: { origin } })).headers.get(
      'access-control-allow-origin',
    );
  expect(await allowedFor('http://localhost:8081')).toBe('http://localhost:8081');
  expect(await allowedFor('http://localhost.example.com')).toBeNull();

  const body = JSON.stringify({ text: 'select 1', params: [] });
  const response = await fetch(`${backendUrl()}/dev/sql`, {
    method: 'POST',
    headers: { apikey: PUBLISHABLE_KEY },
    body,
  });
  expect(response.status).toBe(401);
});
