import { backend, offline, withStatus } from '@test/fakeBackend';
import { getJson } from './backend/postJson';
import { supabase } from './backend/supabase';
import { recover } from './failures';

const api = () => getJson('/api/x');
const query = async () => supabase.from('profiles').select('id').retry(false).throwOnError();
const signIn = async () => Promise.reject((await supabase.auth.signInWithOtp({ email: 'a@b.pt' })).error);
const refusing = (code: string) => withStatus(400, { code, error: code });

test.each([
  ['the web API offline', api, offline, false],
  ['the database offline', query, offline, false],
  ['signing in offline', signIn, offline, false],
  ['a refusal of the web API', api, withStatus(503), false],
  ['a refusal of the row rules', query, refusing('42501'), false],
  ['a query for a missing column', query, refusing('42703'), true],
  ['a slip that reads like being offline', async () => offline(), null, true],
])('%s is logged only if the code is at fault', async (_, call, answer, logged) => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  for (const route of ['GET /api/x', 'GET /rest/v1/profiles', 'POST /auth/v1/otp']) backend.on(route, answer);

  expect(await call().catch(recover('tag', 'fallback'))).toBe('fallback');
  expect(log.mock.calls).toEqual(logged ? [['[tag]', expect.any(Error)]] : []);
  log.mockRestore();
});
