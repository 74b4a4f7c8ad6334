import { device } from '@test/device';
import { backend, offline, withStatus } from '@test/fakeBackend';
import { newIntention } from '@/core/backend/intentions';
import { enviarFeedback } from './api';

const screenshot = { uri: 'file:///print.png', name: 'print.png', mimeType: 'image/png', size: 3 };
const UPLOAD = 'POST /storage/v1/object/feedback/abc.png';
const relato = { kind: 'bug', message: 'Não abre', page: '/conta', screenshot } as const;

jest.mock('@/core/files/fileNames', () => ({ shortId: () => 'abc', extOf: () => 'png' }));

beforeEach(() => device.files.set(screenshot.uri, new Uint8Array(3)));

test("a visitor's report goes even when its screenshot does not", async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  backend.on(UPLOAD, withStatus(400));
  backend.on('POST /api/feedback', { ok: true });

  expect(await enviarFeedback(newIntention(), relato)).toBe('done');
  const [request] = backend.sent('POST /api/feedback');
  expect(request?.body).not.toHaveProperty('screenshotPath');
  expect(request?.headers.has('authorization')).toBe(false);
});

test.each([
  ['is refused takes its screenshot back', { ok: false }, 1, 'failed'],
  ['gets an unreadable reply is sent again as it was', () => new Response('<html>'), 0, 'unknown'],
  ['finds no network is sent again as it was', offline, 0, 'unknown'],
])('a report that %s', async (_, answer, removed, outcome) => {
  backend.on(UPLOAD, { Key: 'feedback/abc.png' });
  backend.on('DELETE /storage/v1/object/feedback', []);
  backend.on('POST /api/feedback', answer);
  const [intention, draft] = [newIntention(), { ...relato, screenshot: { ...screenshot } }];

  expect(await enviarFeedback(intention, draft)).toBe(outcome);
  const withdrawn = backend.sent('DELETE /storage/v1/object/feedback').map(({ body }) => body);
  expect(withdrawn).toEqual(Array(removed).fill({ prefixes: ['abc.png'] }));

  await enviarFeedback(intention, draft);
  expect(backend.sent(UPLOAD)).toHaveLength(1 + removed);
  const sent = backend.sent('POST /api/feedback');
  const [first, second] = [sent.at(0), sent.at(-1)];
  expect(second?.body).toEqual(first?.body);
  expect(second?.headers.get('idempotency-key') === first?.headers.get('idempotency-key')).toBe(!removed);
});
