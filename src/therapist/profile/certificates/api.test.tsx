/*
 * Runs enviarCertificado against a fake backend and checks both the outcome it returns and the
 * deletes it sends. Before each test every request but the look-up by path gets a reply that
 * succeeds; a test then replaces the replies it is about.
 */
import { device } from '@test/device';
import { backend, offline, withStatus } from '@test/fakeBackend';
import { enviarCertificado } from './api';

jest.mock('@/core/files/fileNames', () => ({
  ...jest.requireActual('@/core/files/fileNames'),
  // A fixed id makes the storage path predictable, so UPLOAD can name it in full.
  shortId: () => 'id',
}));

const UPLOAD = 'POST /storage/v1/object/certificates/u1/dgert-id.jpg';
const INSERT = 'POST /rest/v1/certifications';
const DELETE = 'DELETE /rest/v1/certifications';

const enviar = (name = 'a.jpg', mimeType = 'image/jpeg') =>
  enviarCertificado('u1', 'dgert', { uri: 'file:a', name, mimeType, size: 1 });
/**
 * Turns each delete's query into a plain object, so toEqual fails on a missing filter as well as
 * on an extra one.
 */
const apagados = () => backend.sent(DELETE).map(({ query }) => Object.fromEntries(query));
const NAO_VERIFICADOS = { massagista_id: 'eq.u1', type: 'eq.dgert', status: 'neq.verified' };

beforeEach(() => {
  device.files.set('file:a', new Uint8Array(1));
  backend.on(UPLOAD, {});
  backend.on(INSERT, { id: 'novo' });
  backend.on(DELETE, []);
  backend.on('POST /api/app/cert/submitted', { ok: true });
});

test.each([
  ['digitalizacao', 'image/jpeg'],
  ['diploma.jpg', 'application/octet-stream'],
])('%s reported as %s is stored as a JPEG, and replaces the unverified rows', async (name, mimeType) => {
  expect(await enviar(name, mimeType)).toEqual({ ok: true });
  expect(backend.sent(UPLOAD)[0]?.headers.get('content-type')).toBe('image/jpeg');
  expect(apagados()).toEqual([{ ...NAO_VERIFICADOS, id: 'neq.novo' }]);
});

test('a file whose reply was lost is not written over, which the bucket forbids', async () => {
  let tries = 0;
  // The first try goes offline; later ones get 409 for a file already there, or 403 if they ask to
  // overwrite. Success therefore needs a retry without upsert that counts 409 as stored.
  backend.on(UPLOAD, ({ headers }) => {
    if (tries++ === 0) offline();
    return withStatus(400, { statusCode: headers.get('x-upsert') === 'true' ? '403' : '409' });
  });
  expect(await enviar()).toEqual({ ok: true });
});

test('an insert of which nothing is known leaves the earlier document in place', async () => {
  // The look-up by path has no reply set up here, so it fails too, and that is what makes the
  // outcome unknown rather than failed.
  backend.on(INSERT, withStatus(500));
  expect(await enviar()).toEqual({ ok: false, falha: 'unknown' });
  expect(apagados()).toEqual([]);
});

test('a document that was stored without a reply is not taken for an older one', async () => {
  // The insert is refused as a repeat, yet the look-up finds the row. The delete must spare that
  // id, or it would remove the document just sent.
  backend.on(INSERT, withStatus(409, { code: '23505' }));
  backend.on('GET /rest/v1/certifications', [{ id: 'novo' }]);
  expect(await enviar()).toEqual({ ok: true });
  expect(apagados()).toEqual([{ ...NAO_VERIFICADOS, id: 'neq.novo' }]);
});

test('a backend that allows one row a type gets the old one deleted first', async () => {
  // The insert is refused until a delete has been sent, so success proves the order: insert,
  // delete, insert. That delete names no id, since no new row exists yet.
  backend.on(INSERT, () => (apagados().length > 0 ? { id: 'novo' } : withStatus(409, { code: '23505' })));
  expect(await enviar()).toEqual({ ok: true });
  expect(apagados()).toEqual([NAO_VERIFICADOS]);
});
