import { device } from '@test/device';
import { backend, offline, withStatus } from '@test/fakeBackend';
import { newIntention } from '@/core/backend/intentions';
import { startKyc } from './api';

const url = 'https://identidade.example/sessao';

test.each([
  ['done', withStatus(500, { url }), 'quorela://app-return?status=kyc', [url]],
  ['cancelled', { url }, null, [url]],
  ['plataforma', { url, error: 'plataforma' }, null, []],
  ['error', {}, null, []],
  ['error', offline, null, []],
])('a hosted flow ends as %s (%#)', async (result, reply, returnsTo, opened) => {
  backend.on('POST /api/app/kyc/start', reply);
  device.hostedFlowReturn = returnsTo;
  expect(await startKyc(newIntention())).toBe(result);
  expect(device.openedUrls).toEqual(opened);
});
