import { backend, withStatus } from '@test/fakeBackend';
import { guardarBloqueio } from './api';

test.each([
  ['is already there', '23505', true],
  ['is refused', '42501', false],
])('a block that %s (%s) counts as made: %s', async (_case, code, made) => {
  backend.on('POST /rest/v1/blocks', withStatus(400, { code }));
  expect(await guardarBloqueio({ blocker_id: 'a', blocked_id: 'b' }, true)).toBe(made);
});
