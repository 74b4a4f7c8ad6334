import { device } from '@test/device';
import { backend, offline, withStatus } from '@test/fakeBackend';
import { juntarFoto } from './api';

const file = { uri: 'file:///a.png', name: 'a.png', mimeType: 'image/png', size: 1 };
const ROW = { id: '1', path: 'u/a.png' };

test.each([
  ['was stored', [ROW], ROW, 0],
  ['was not stored', [], 'failed', 1],
  ['cannot be looked up', withStatus(500), 'unknown', 0],
])(
  'with no reply, the file goes only if no row points at it: the row %s',
  async (_, rows, result, removals) => {
    const intention = { key: 'a', end: jest.fn() };
    device.files.set(file.uri, Uint8Array.of(1));
    backend.on('POST /storage/v1/object/gallery/u/a.png', { Key: 'gallery/u/a.png' });
    backend.on('POST /rest/v1/massagista_photos', offline);
    backend.on('GET /rest/v1/massagista_photos', rows);
    backend.on('DELETE /storage/v1/object/gallery', []);

    expect(await juntarFoto(intention, 'u', file)).toEqual(result);
    expect(backend.sent('DELETE /storage/v1/object/gallery')).toHaveLength(removals);
    // Picked again, a photo that may be stored already must go to the same place.
    expect(intention.end).toHaveBeenCalledTimes(result === 'unknown' ? 0 : 1);
  },
);
