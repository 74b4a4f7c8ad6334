import { MOCK_SESSION, MOCK_USER } from '@/core/auth/mockSession';
import { supabase } from '@/core/backend/supabase';
import { chaveDaCopia, copiaDoAparelho } from './useAsyncComCache';

it('stores a list only while its owner is signed in', async () => {
  const copia = copiaDoAparelho<string[]>(chaveDaCopia('cliente', MOCK_USER.id));

  await copia.write(['depois de sair']);
  expect(await copia.read()).toBeNull();

  jest.spyOn(supabase, 'storedSession').mockResolvedValueOnce(MOCK_SESSION);
  await copia.write(['com sessão']);
  expect(await copia.read()).toEqual(['com sessão']);
});
