/*
 * Checks when `useContas` leaves a search to the server. The same typing is replayed against a
 * full list, which must send no search, and against a cut one, which must send only the searches
 * that the typing paused on.
 */
import { backend } from '@test/fakeBackend';
import { Providers } from '@test/renderWithProviders';
import { renderHook, waitFor } from '@testing-library/react-native';
import { contaDeExemplo, MOCK_PORTAS as portas } from './samples';
import { useContas } from './useContas';

const GET = 'GET /api/app/admin/utilizadores';

// "an" is missing from the expected questions because "ana" replaces it before the pause ends. The
// ampersand shows that the text is encoded, and the trailing space that it is trimmed.
test.each([
  [true, ['sá & filhos', 'ana'], []],
  [false, [], ['Ana Reis']],
])('a list that was cut (%s) has the server look for %j', async (truncado, perguntas, nomes) => {
  const users = [contaDeExemplo(1, 'Ana Reis')];
  // Any search finds nobody, so an empty `reply` proves that the server's answer is in use.
  backend.on(GET, ({ query }) =>
    query.has('procura') ? { users: [], portas, truncado: false } : { users, portas, truncado },
  );
  const { result, rerender } = await renderHook(useContas, {
    wrapper: Providers,
    initialProps: { porta: null, procura: '' },
  });
  await waitFor(() => expect(result.current.reply).not.toBeNull());

  for (const procura of ['sá & filhos ', 'an', 'ana']) {
    await rerender({ porta: null, procura });
    // Nobody is said to be missing before the server has answered.
    expect(result.current.leitura.data === null).toBe(truncado);
    // Waits after the first and last search only, so that "an" is overtaken.
    if (procura !== 'an') await waitFor(() => expect(result.current.leitura.data).not.toBeNull());
  }
  expect(result.current.reply?.users.map(({ fullName }) => fullName)).toEqual(nomes);
  // The full list must survive a search, as the totals are taken from it.
  expect(result.current.todas?.users).toEqual(users);
  // The first read has no `procura`, and the empty array drops it from the result.
  expect(backend.sent(GET).flatMap(({ query }) => query.get('procura') ?? [])).toEqual(perguntas);
});
