import { device } from '@test/device';
import { backend, offline, withStatus } from '@test/fakeBackend';
import { juntarFoto } from './api';

jest.mock('@/core/files/fileNames', () => ({ extOf: () => 'png', shortId: () => 'a' }));

const file = { uri: 'file:///a.png', name: 'a.png', mimeType: 'image/png', size: 1 };
const ROW = { id: '1', path: 'u/a.png' };

test.each([
  ['was stored', [ROW], ROW, 0],
  ['was not stored', [], 'falhou', 1],
  ['cannot be looked up', withStatus(500), 'falhou', 0],
])(
  'with no reply, the file goes only if no row points at it: the row %s',
  async (_, rows, result, removals) => {
    device.files.set(file.uri, Uint8Array.of(1));
    backend.on('POST /storage/v1/object/gallery/u/a.png', { Key: 'gallery/u/a.png' });
    backend.on('POST /rest/v1/massagista_photos', offline);
    backend.on('GET /rest/v1/massagista_photos', rows);

    expect(await juntarFoto('u', file)).toEqual(result);
    expect(backend.sent('DELETE /storage/v1/object/gallery')).toHaveLength(removals);
  },
);
