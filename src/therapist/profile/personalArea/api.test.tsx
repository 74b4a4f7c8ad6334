import { backend, withStatus } from '@test/fakeBackend';
import { lerAreaPessoal } from './api';

const PARTES = [
  'GET /rest/v1/certifications',
  'GET /rest/v1/massagista_services',
  'GET /rest/v1/profiles',
  'POST /rest/v1/rpc/can_self_switch_to_client',
  'HEAD /rest/v1/availability',
];

test.each(PARTES)('%s may fail at first, and then takes nothing off the screen', async (parte) => {
  backend.on('GET /api/app/onboarding/status', { kyc_status: 'approved' });
  for (const outra of PARTES) backend.on(outra, []);
  expect(await lerAreaPessoal('u1', undefined, { onScreen: true })).toBeTruthy();
  backend.on(parte, withStatus(500));
  expect(await lerAreaPessoal('u1', undefined)).toBeTruthy();
  await expect(lerAreaPessoal('u1', undefined, { onScreen: true })).rejects.toBeTruthy();
});
