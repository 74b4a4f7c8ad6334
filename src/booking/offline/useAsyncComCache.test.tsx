import { MOCK_SESSION, MOCK_USER } from '@/core/auth/mockSession';
import { supabase } from '@/core/backend/supabase';
import { settings } from '@/core/settings';
import { chaveDaCopia, copiaDoAparelho } from './useAsyncComCache';

it('stores a list only while its owner is signed in, and of a long one what is recent or ahead', async () => {
  const copia = copiaDoAparelho<{ rows: object[] }>(chaveDaCopia('cliente', MOCK_USER.id));
  const rows = Array.from({ length: 3500 }, (_, n) => ({ n, massagista_nome: 'Conceição'.padEnd(650) }));

  await copia.write({ rows });
  expect(await copia.read()).toBeNull();

  jest.spyOn(supabase, 'storedSession').mockResolvedValueOnce(MOCK_SESSION);
  await copia.write({ rows });
  expect((await copia.read())?.rows.slice(0, 500)).toEqual(rows.slice(0, 500));

  // After an update the screen may expect what the old copy lacks.
  jest.replaceProperty(settings, 'appVersion', '99.0.0');
  expect(await copia.read()).toBeNull();
});
