import { device } from '@test/device';
import { backend, offline, withStatus } from '@test/fakeBackend';
import { uploadToBucket } from './uploadToBucket';

const ROUTE = 'POST /storage/v1/object/gallery/u/a.png';
const file = { uri: 'file:///a.png', name: 'a.png', mimeType: 'image/png', size: 3 };
const upload = () => uploadToBucket('gallery', 'u/a.png', file);

test('sends the bytes with their type, and gives a reason only when the file itself was refused', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  expect(await upload()).toEqual({ ok: false });

  device.files.set(file.uri, Uint8Array.of(1, 2, 3));
  backend.on(ROUTE, { Key: 'gallery/u/a.png' });
  expect(await upload()).toEqual({ ok: true });
  const [sent] = backend.sent(ROUTE);
  expect(sent?.body).toEqual(Uint8Array.of(1, 2, 3));
  expect(['content-type', 'x-upsert', 'cache-control'].map((name) => sent?.headers.get(name))).toEqual([
    'image/png',
    'false',
    'max-age=3600',
  ]);

  backend.on(ROUTE, withStatus(413, { message: 'The object exceeded the maximum allowed size' }));
  expect(await upload()).toEqual({ ok: false, motivo: 'The object exceeded the maximum allowed size' });
  for (const refusal of [
    withStatus(500, { message: 'boom' }),
    withStatus(400, { statusCode: '403', message: '"exp" claim timestamp check failed' }),
  ]) {
    backend.on(ROUTE, refusal);
    expect(await upload()).toEqual({ ok: false });
  }
});

test('a file whose reply was lost is there when it is sent again', async () => {
  let tries = 0;
  device.files.set(file.uri, Uint8Array.of(1, 2, 3));
  backend.on(ROUTE, () => (tries++ === 0 ? offline() : withStatus(400, { statusCode: '409' })));
  expect(await upload()).toEqual({ ok: true });
});
