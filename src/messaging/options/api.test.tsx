import { backend, offline, withStatus } from '@test/fakeBackend';
import { guardarBloqueio } from './api';

const BLOCK = { blocker_id: 'a', blocked_id: 'b' };

test.each([
  ['is already there', '23505', 'done'],
  ['is refused', '42501', 'failed'],
])('a block that %s (%s) ends as %s', async (_case, code, outcome) => {
  backend.on('POST /rest/v1/blocks', withStatus(400, { code }));
  expect(await guardarBloqueio(BLOCK, true)).toBe(outcome);
});

test('without a reply, a block or its end is told by what is stored', async () => {
  backend.on('POST /rest/v1/blocks', offline);
  backend.on('DELETE /rest/v1/blocks', offline);
  backend.on('GET /rest/v1/blocks', [{ blocked_id: 'b' }]);
  expect([await guardarBloqueio(BLOCK, true), await guardarBloqueio(BLOCK, false)]).toEqual([
    'done',
    'failed',
  ]);
});
