import { backend, offline } from '@test/fakeBackend';
import { renderHook, waitFor } from '@testing-library/react-native';
import { useVersaoNova } from './useVersaoNova';

const VERSION = 'GET /api/app/version';

test('the published version is asked for again after a failure, and then no more', async () => {
  backend.on(VERSION, offline);
  const { result } = await renderHook(useVersaoNova);
  expect(result.current.haAtualizacao).toBe(false);

  backend.on(VERSION, { version: '99.0' });
  await renderHook(useVersaoNova);
  await waitFor(() => expect(result.current.haAtualizacao).toBe(true));
  await renderHook(useVersaoNova);
  expect(backend.sent(VERSION)).toHaveLength(2);
});
