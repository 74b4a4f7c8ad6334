import { readReply } from './reply';

test.each([
  [200, '{"ok":true,"id":7}', { ok: true, id: 7 }],
  [200, '{"guardado":false}', { ok: true, guardado: false }],
  [200, '{"ok":false,"erro":"depressa"}', { ok: false, error: 'depressa' }],
  [200, '{"error":"plataforma"}', { ok: false, error: 'plataforma' }],
  [409, '{"ok":false,"motivo":"ocupado","ate":3}', { ok: false, error: 'ocupado', httpStatus: 409, ate: 3 }],
  [200, '{"ok":false}', { ok: false, error: 'recusado' }],
  [500, '{"ok":true}', { ok: false, error: undefined }],
  [200, '<html>Hotel Wi-Fi</html>', { ok: false, error: undefined }],
  [200, 'null', { ok: false }],
])('%i %s', async (status, body, reply) => {
  expect(await readReply(new Response(body, { status }))).toMatchObject(reply);
});

test.each([
  [200, '', true],
  [200, '<html>Hotel Wi-Fi</html>', false],
  [200, '{"ok":false}', false],
  [500, '', false],
])('where an empty reply is allowed, %i %s', async (status, body, ok) => {
  expect(await readReply(new Response(body, { status }), { allowEmpty: true })).toMatchObject({ ok });
});
