import { device } from '@test/device';
import { backend, offline } from '@test/fakeBackend';
import { enviarFeedback } from './api';

const screenshot = { uri: 'file:///print.png', name: 'print.png', mimeType: 'image/png', size: 3 };
const relato = { kind: 'bug', message: 'Não abre', page: '/conta', screenshot } as const;

jest.mock('@/core/files/fileNames', () => ({ shortId: () => 'abc', extOf: () => 'png' }));

beforeEach(() => device.files.set(screenshot.uri, new Uint8Array(3)));

test("a visitor's report goes even when its screenshot does not", async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  backend.on('POST /api/feedback', { ok: true });

  expect(await enviarFeedback(relato)).toBe(true);
  const [request] = backend.sent('POST /api/feedback');
  expect(request?.body).not.toHaveProperty('screenshotPath');
  expect(request?.headers.has('authorization')).toBe(false);
  warn.mockRestore();
});

test.each([
  ['is refused', { ok: false }],
  ['gets an unreadable reply', () => new Response('<html>')],
  ['finds no network', offline],
])('a report that %s takes its screenshot back', async (_, answer) => {
  jest.spyOn(console, 'error').mockImplementation();
  backend.on('POST /storage/v1/object/feedback/abc.png', { Key: 'feedback/abc.png' });
  backend.on('POST /api/feedback', answer);

  expect(await enviarFeedback(relato)).toBe(false);
  expect(backend.sent('DELETE /storage/v1/object/feedback')[0]?.body).toEqual({ prefixes: ['abc.png'] });
});
