import { backend, offline, withStatus } from '@test/fakeBackend';
import { newIntention } from './intentions';
import { addOnce, gone, orStored, outcomeOf } from './outcome';
import { supabase } from './supabase';

const PROCEDURE = 'POST /rest/v1/rpc/self_switch_to_client';
const refused = withStatus(400, { code: 'P0001', message: 'atividade' });
const stored = () => supabase.from('profiles').select('id').eq('role', 'cliente').maybeSingle();

test.each([
  ['answered', new Response(null, { status: 204 }), offline, 'done'],
  ['refused, as it was done before', refused, [{ id: '1' }], 'done'],
  ['refused', refused, [], 'failed'],
  ['refused, and cannot be looked up', refused, withStatus(400), 'failed'],
  ['lost, but done', offline, [{ id: '1' }], 'done'],
  ['lost, and not done', offline, [], 'failed'],
  ['lost, and cannot be looked up', offline, withStatus(400), 'unknown'],
])('a procedure that was %s', async (_, answer, rows, outcome) => {
  backend.on(PROCEDURE, answer);
  backend.on('GET /rest/v1/profiles', rows);
  expect(await outcomeOf(supabase.rpc('self_switch_to_client'), stored)).toBe(outcome);
  expect(backend.sent(PROCEDURE)).toHaveLength(answer === offline ? 2 : 1);
});

test.each([
  [[], 'done'],
  [[{ id: '1' }], 'failed'],
  [withStatus(400), 'unknown'],
])('a deletion whose reply was lost, when a look finds %j, is %s', async (rows, outcome) => {
  backend.on('DELETE /rest/v1/profiles', offline);
  backend.on('GET /rest/v1/profiles', rows);
  expect(await outcomeOf(supabase.from('profiles').delete().eq('id', '1'), gone(stored))).toBe(outcome);
});

test.each([
  ['is there already', withStatus(409, { code: '23505' }), 'done', true],
  ['is refused', withStatus(400, { code: '23514' }), 'failed', true],
  ['gets no answer', offline, 'unknown', false],
  ['meets a gateway that gave up', withStatus(504), 'unknown', false],
])('a new row that %s', async (_, answer, outcome, renewed) => {
  backend.on('POST /rest/v1/reports', answer);
  const intention = newIntention();
  const id = intention.key;
  const row = { id, booking_id: 'b1', reason: 'spam' as const };
  expect(await addOnce(intention, supabase.from('reports').insert(row))).toBe(outcome);
  expect(intention.key !== id).toBe(renewed);
});

test.each([
  ['tarde', [{ id: '1' }], { ok: false, error: 'tarde' }],
  ['estado', [{ id: '1' }], { ok: true }],
  [undefined, [{ id: '1' }], { ok: true }],
  [undefined, [], { ok: false, error: 'estado' }],
  [undefined, withStatus(400), { ok: false, error: undefined }],
])('a web API refusal of %s, with %j stored', async (error, rows, reply) => {
  backend.on('GET /rest/v1/profiles', rows);
  expect(await orStored({ ok: false, error, httpStatus: 0 }, stored)).toMatchObject(reply);
});
