import { backend, withStatus } from '@test/fakeBackend';
import { guardarBloqueio } from './api';

test.each([
  ['is already there', '23505', 'done'],
  ['is refused', '42501', 'failed'],
])('a block that %s (%s) ends as %s', async (_case, code, outcome) => {
  backend.on('POST /rest/v1/blocks', withStatus(400, { code }));
  expect(await guardarBloqueio({ blocker_id: 'a', blocked_id: 'b' }, true)).toBe(outcome);
});
