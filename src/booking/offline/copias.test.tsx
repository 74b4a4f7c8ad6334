import { MOCK_SESSION, MOCK_USER } from '@/core/auth/mockSession';
import { supabase } from '@/core/backend/supabase';
import { chaveDaCopia, copiasDoAparelho } from './copias';

it('stores a list only while its owner is signed in', async () => {
  const copias = copiasDoAparelho<string[]>();
  const chave = chaveDaCopia('cliente', MOCK_USER.id);

  await copias.guardar(chave, ['depois de sair']);
  expect(await copias.ler(chave)).toBeNull();

  jest
    .spyOn(supabase.auth, 'getSession')
    .mockResolvedValueOnce({ data: { session: MOCK_SESSION }, error: null });
  await copias.guardar(chave, ['com sessão']);
  expect(await copias.ler(chave)).toEqual(['com sessão']);
});
